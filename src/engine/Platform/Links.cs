namespace Tolvan.Engine;

public static class Links
{
    /// <summary>Null when it is no whole address.</summary>
    public static Uri? Parse(string? address)
    {
        try
        {
            return Uri.TryCreate(address, UriKind.Absolute, out var uri) ? uri : null;
        }
        catch (IndexOutOfRangeException)
        {
            return null; // the runtime stumbles over a hidden letter in place of a host
        }
    }

    /// <summary>Whether it is the address of a web page.</summary>
    public static bool IsPage(string? address) => Parse(address)?.Scheme is "http" or "https";

    /// <summary>Shows a web page or begins a mail. False when it can't, and for any other kind of address.</summary>
    public static bool Open(string address) =>
        Parse(address) is { Scheme: "http" or "https" or "mailto" } uri && Host.Device.Open(uri);
}
