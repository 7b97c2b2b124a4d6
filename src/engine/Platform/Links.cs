namespace Tolvan.Engine;

public static class Links
{
    /// <summary>Whether it is the address of a web page.</summary>
    public static bool IsPage(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is "http" or "https";

    /// <summary>Shows a web page or begins a mail. False when it can't, and for any other kind of address.</summary>
    public static bool Open(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is "http" or "https" or "mailto"
        && Host.Device.Open(uri);
}
