/*
 * Finds items in windows by path or by a search and taps them through Pointers, refusing while
 * Sight.IsLed holds. TapInList drags a list until its item can be tapped.
 */
namespace Tolvan.Play.Habits;

/// <summary>Taps in windows. Each answers false when a lesson or another window has come between.</summary>
internal sealed class Controls(TestPlayer player)
{
    private const int MostPulls = 12;

    private readonly Pointers _pointers = new(player);

    public bool Tap(string path)
    {
        player.Wait(0.2f);
        return !Sight.IsLed && _pointers.Tap(Widgets.Find(path));
    }

    public bool Tap(SceneObject? item) => !Sight.IsLed && _pointers.Tap(item);

    /// <summary>Pulls a list until what it looks for lies in it.</summary>
    public bool TapInList(string viewport, Func<SceneObject?> find)
    {
        player.Wait(0.3f);
        for (var pulls = 0; pulls < MostPulls && !Sight.IsLed && Widgets.Find(viewport) is { } list; pulls++)
        {
            // Searched again after each pull, as the list may have changed.
            var item = find();
            if (item is not null && TestPlayer.Takes(item, Hands.PlaceOf(item)))
                return Tap(item);
            var middle = Hands.PlaceOf(list);
            // An item that is found but can't be tapped is drawn towards the middle; an offset of
            // 1000 is clamped to 400, halved to 200, and doubled again in the moves.
            var way = item is null ? new Vector2(0, 400) : middle - Hands.PlaceOf(item);
            way = Vector2.Clamp(way, new Vector2(-400), new Vector2(400)) / 2;
            player.Press(middle);
            player.Move(middle, middle + 2 * way, 4);
            // Keeps the pointer at rest before the release, so the drag doesn't end in motion.
            player.Move(middle + 2 * way, middle + 2 * way, 4);
            player.Release(middle + 2 * way);
        }

        return false;
    }

    public bool Confirm() => Tap("MessageBoxUI/Dialog/Button/Button1");
}
