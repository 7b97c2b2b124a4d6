/*
 * Sets four environment variables and removes them again on disposal. They belong to the whole
 * process, so two instances at a time would overwrite each other, and values set before are not
 * restored.
 */
namespace Tolvan.Play;

/// <summary>While it exists, the game has its pages on the web and an address for mails.</summary>
public sealed class Addresses : IDisposable
{
    public const string Store = "https://store.invalid/tolvan";
    public const string Social = "https://social.invalid/tolvan";
    public const string Privacy = "https://tolvan.invalid/privacy";

    public Addresses(
        string store = Store, string social = Social, string privacy = Privacy, string mail = "help@tolvan.invalid") =>
        Set(store, social, privacy, mail);

    /// <summary>
    /// Null deletes a variable, so the game sees it as unset.
    /// </summary>
    public void Dispose() => Set(null, null, null, null);

    private static void Set(string? store, string? social, string? privacy, string? mail)
    {
        Environment.SetEnvironmentVariable("TOLVAN_APP_URL", store);
        Environment.SetEnvironmentVariable("TOLVAN_SOCIAL_URL", social);
        Environment.SetEnvironmentVariable("TOLVAN_PRIVACY_URL", privacy);
        Environment.SetEnvironmentVariable("TOLVAN_SUPPORT_MAIL", mail);
    }
}
