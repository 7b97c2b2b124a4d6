/*
 * Answers for the player's machine by collecting requests in lists, in call order, instead of
 * acting on them; it is offline until IsOnline is set.
 */
namespace Tolvan.Engine;

/// <summary>Remembers what it was asked for.</summary>
public sealed class HeadlessDevice : IDevice
{
    public bool IsOnline { get; set; }

    public string Clipboard { get; set; } = "";

    public List<Uri> Opened { get; } = [];

    public List<(string Title, string Text)> Notices { get; } = [];

    public List<string> Failures { get; } = [];

    public bool Open(Uri address)
    {
        Opened.Add(address);
        // Reports success whatever the address, so callers go on as if a browser had taken it.
        return true;
    }

    public void ShowNotice(string title, string text) => Notices.Add((title, text));

    public void ShowFailure(string message) => Failures.Add(message);
}
