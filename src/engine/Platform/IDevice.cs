namespace Tolvan.Engine;

/// <summary>The player's machine beside window, sound and clock.</summary>
public interface IDevice
{
    /// <summary>Some network is there; a server may still be out of reach.</summary>
    bool IsOnline { get; }

    string Clipboard { get; set; }

    /// <summary>
    /// Hands an address to the browser or mail program; false when there is none. See <see cref="Links"/>.
    /// </summary>
    bool Open(Uri address);

    /// <summary>Tells the player something while the game is out of sight.</summary>
    void ShowNotice(string title, string text);

    /// <summary>Tells the player why the game has to stop, where it can't draw that itself.</summary>
    void ShowFailure(string message);
}
