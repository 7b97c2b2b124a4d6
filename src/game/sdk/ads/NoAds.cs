/*
 * Answers no at once, and the listener it is given is never called.
 */
namespace GameSDK;

/// <summary>Never has one.</summary>
internal sealed class NoAds : IAdService
{
    public void IsValid(string placementId, Action<bool> callback) => callback(false);

    public bool Show(string placementId, IADListener listener) => false;
}
