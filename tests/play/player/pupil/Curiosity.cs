using Tolvan.Play.Habits;

namespace Tolvan.Play;

/// <summary>Looks into whatever has a button, one after the other, again and again, and takes what the raft brings.</summary>
internal sealed class Curiosity(TestPlayer player)
{
    private const float Rest = 25;

    private static readonly string[] Buttons = ["Folder/Content/Chain", "Folder/Content/Book", "NavShop"];

    private readonly Pointers _pointers = new(player);
    private readonly Finger _finger = new(player);
    private double _lastLook;
    private int _next;

    public bool Follow()
    {
        if (player.PlayedSeconds - _lastLook < Rest)
            return false;
        _lastLook = player.PlayedSeconds;
        return (Widgets.Find("DailyChestUI/Content/BoxImage") is { } chest && _finger.Tap(chest))
            || _pointers.Tap(Sight.Bar(Buttons[_next++ % Buttons.Length]) ?? Widgets.Find("FoldButton"));
    }
}
