/*
 * Reports the game's state from within, as one line of JSON for each report. Start hooks into the
 * log and opens a thread for the input. Each line read there has Look build a view on the main
 * thread, while Hear turns log messages into reports of a load or a save. Look gathers things and
 * spots tile by tile, and PixelOf turns their places into pixels of the window.
 */
using System.Numerics;
using System.Text.Json;
using OrvoGame.Helper;
using OrvoGame.Player;
using OrvoGame.UI;
using OrvoGame.World;
using OrvoGame.World.Element;
using Tolvan.Engine;
using Tolvan.Play;

namespace Tolvan.Bench.Runs;

/// <summary>
/// Sits inside the real program and changes nothing there: answers each line of input with a <see cref="View"/>, and
/// tells what is loaded and saved.
/// </summary>
internal static class Onlooker
{
    private static bool _hasLoaded;
    private static SavedGame? _underWay;

    public static void Start()
    {
        Log.Subscribe(Hear);
        new Thread(Listen) { IsBackground = true }.Start();
    }

    private static void Listen()
    {
        // The end of the input ends the thread, and as a background thread it doesn't keep the
        // program alive.
        while (Console.ReadLine() is not null)
        {
            while (Host.Clock.Frame == 0)
                Thread.Sleep(20);
            // Look reads live game objects, so it is handed to the main thread and not run here,
            // where they could change under it.
            Host.MainThread.Post(static () => Tell(new Report(Look())));
        }
    }

    private static void Hear(string message, string stackTrace, LogKind kind)
    {
        if (!_hasLoaded && PlayerManager.GetInfo() is not null)
        {
            // Set before telling, so a message logged in the course of it doesn't tell of the load
            // again.
            _hasLoaded = true;
            Tell(new Report(Loaded: SavedGame.OfPlayer()));
        }

        // The game plays on while an automatic save is written.
        if (message.Contains("Archive - Write"))
            _underWay = SavedGame.OfPlayer();
        // Tells the state noted when the write began; read only now, it could hold play that the
        // file doesn't.
        if (message.Contains("Archive - Save!"))
            Tell(new Report(Saved: _underWay ?? throw new PlayException("A save has ended that never began.")));
    }

    private static void Tell(Report report) => Console.WriteLine(JsonSerializer.Serialize(report));

    private static View Look()
    {
        var window = Host.Screen.Window;
        var view = new View(Host.Clock.Frame, Host.IsPaused, window.Width, window.Height, Host.Input.IsAnyDown)
        {
            Seconds = PlayerManager.GetInfo()?.GameTime ?? 0,
        };
        // Outside the camp, or while the sight is blocked, only the window, the input and the time
        // played are told.
        if (WorldManager.GetWorld() is null || !WorldHelper.IsCampWorld() || Sight.IsBlocked)
            return view;
        return view with
        {
            IsInCamp = true,
            Asked = Sight.Shown<TalkUI>() is not null ? PixelOf(Hands.ScreenMiddle)
                : Sight.Pointer is { } pointer ? PixelOf(Hands.PlaceOf(pointer.Center))
                : null,
            HasWindow = Sight.HasWindow,
            Hint = Sight.FindDragHint() is var (_, hint) ? new Move(SpotOf(hint.From), SpotOf(hint.To)) : null,
            Spots = FindSpots(),
            Things = FindThings(),
            IsHolding = Stage.Things.Exists(IsLifted),
            SecondsLeft = PlayerManager.GetShopInfo().Countdown,
        };
    }

    private static Dictionary<string, int> FindThings()
    {
        // The key is the tile's text, just as in SpotOf, so a spot's tile can be looked up here.
        var things = new Dictionary<string, int>();
        foreach (var tile in Stage.World.Tiles)
            if (Stage.IdAt(tile) is not 0 and var id)
                things[$"{tile}"] = id;
        return things;
    }

    private static Spot[] FindSpots()
    {
        var spots = new List<Spot>();
        foreach (var tile in Stage.World.Tiles)
            if (TestPlayer.IsInView(tile) && (Stage.Elements.IsEmptyPosition(tile) || CanTake(tile)))
                spots.Add(SpotOf(tile));
        return [.. spots];
    }

    /// <summary>
    /// The grid has another thing, or none, where this one says it is: so one in the hand is known.
    /// </summary>
    private static bool IsLifted(ElementMainEntity thing) =>
        Stage.Elements.GetMainElement(thing.Location.Position) != thing;

    private static bool CanTake(Vector2Int tile) =>
        Stage.Elements.GetMainElement(tile) is { IsUnlocked: true } thing && thing.IsState(ElementState.Moved)
        && thing.Actor.CanDrag() && TestPlayer.Takes(thing.GetTransform(), TestPlayer.PlaceOf(tile));

    private static Spot SpotOf(Vector2Int tile) =>
        new($"{tile}", PixelOf(TestPlayer.PlaceOf(tile)), Stage.IdAt(tile) == 0);

    /// <summary>
    /// Places count upwards from the bottom, pixels downwards from the top: in a window 700 high,
    /// with Left 0 and Bottom 10, (100, 50) becomes (100, 640).
    /// </summary>
    private static Pixel PixelOf(Vector2 place) =>
        new((int)place.X + Host.Screen.Left, Host.Screen.Window.Height - (int)place.Y - Host.Screen.Bottom);
}
