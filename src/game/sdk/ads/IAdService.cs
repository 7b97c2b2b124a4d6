namespace GameSDK;

/// <summary>Brings ads. All its answers arrive on the main thread.</summary>
public interface IAdService
{
    /// <summary>Answers whether an ad of this placement could be shown now.</summary>
    void IsValid(string placementId, Action<bool> callback);

    /// <summary>False when there is none after all; else the listener hears of its end or of an error.</summary>
    bool Show(string placementId, IADListener listener);
}
