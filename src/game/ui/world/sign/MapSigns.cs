using OrvoGame.Guide;

namespace OrvoGame.UI;

/// <summary>
/// Keeps the signs on the map readable. From afar they grow, and where they would cover each other or lie half under
/// the buttons of the screen, the lesser ones fold away. Hints do so, too, while a lesson points at something.
/// </summary>
public sealed class MapSigns : Component, ILateFrameHook
{
    /// <summary>No sign is drawn smaller than this, in canvas units of the screen for one of its own.</summary>
    private const float ReadableScale = 0.65f;

    /// <summary>Also a view at rest is looked over now and then, for workers walk and texts change.</summary>
    private const float CheckTime = 0.2f;

    /// <summary>This much of a sign may lie under a button at each side.</summary>
    private const float Tolerance = 0.15f;

    /// <summary>Words look so far for signs that they might cover.</summary>
    private const float Reach = 2;

    /// <summary>More words than these nobody reads at once, and no place is free for them.</summary>
    private const int MostWords = 40;

    /// <summary>The highest first, and then the oldest; the newest answer before all.</summary>
    private readonly List<MapSign> _signs = [];
    private readonly List<HudCover> _covers = [];
    private readonly List<Rect> _covered = [];
    private readonly List<Rect> _taken = [];
    private readonly List<FloatingWords> _words = [];
    private (Rect Area, double Time) _arrival;
    private float _growth = 1;
    private Rect _view;
    private float _untilCheck;

    /// <summary>Those of the one stage.</summary>
    public static MapSigns? Current { get; private set; }

    /// <summary>While something on the map is to be seen by itself, all are folded away.</summary>
    public bool AreHidden
    {
        get;
        set => (field, _untilCheck) = (value, 0);
    }

    /// <summary>Map units of a canvas unit, for toasts that live too briefly to be signs.</summary>
    public static float WordScale => SceneHelper.CanvasScale * (Current?._growth ?? 1);

    void ILateFrameHook.OnLateFrame()
    {
        var (view, deltaTime) = (Host.Camera!.VisibleArea, Host.Clock.Delta);
        _untilCheck -= deltaTime;
        if (view != _view || _untilCheck <= 0)
            Arrange(view);
        foreach (var sign in _signs)
            sign.Unfold(_growth, deltaTime);
    }

    /// <summary>
    /// Words that appear in view are moved to where neither its edge nor a button cuts them off, and where they cover
    /// no sign and no other words.
    /// </summary>
    /// <param name="bounds">In canvas units.</param>
    /// <param name="scale">The largest that they grow to.</param>
    /// <param name="rise">How far they float up.</param>
    public static void ShowWhole(
        SceneObject words, Rect bounds, float scale, float rise, WordsKind kind = WordsKind.Text)
    {
        var view = Host.Camera!.VisibleArea;
        if (Current is not { } signs || !view.Contains(words.Position.AsVector2()))
            return;
        if (signs._words.Count > MostWords)
        {
            KeepInView(words, bounds, scale, rise);
            return;
        }

        var (isCheer, area) = (kind == WordsKind.Cheer, WayOf(words, bounds, scale, rise));
        var obstacles = signs.FindObstacles(kind, area, isCheer ? DownToEdge : ForWords);
        if (!isCheer && signs._arrival.Time == Host.Clock.Time)
            obstacles.Add(signs._arrival.Area);
        if (!FreePlace.Find(area, view, obstacles, out var free) && isCheer)
            FreePlace.Find(area, view, signs.FindObstacles(kind, area, static other => other.Way), out free);
        words.Position += new Vector3(free - area.Min, 0);
        area = area with { X = free.X, Y = free.Y };
        if (kind != WordsKind.Number)
            signs.HideNumbers(area);
        signs._words.Add(new(words, area, isCheer ? 0 : rise, Host.Clock.Time, kind));
        signs._untilCheck = 0;

        Rect ForWords(FloatingWords other) => other.AreaFor(rise);

        Rect DownToEdge(FloatingWords other) => other.Way with { Y = view.Y, Height = other.Way.Max.Y - view.Y };
    }

    /// <summary>
    /// For what comes in swarms: only the edge of the view and the buttons are kept off, and no sign makes way.
    /// </summary>
    /// <inheritdoc cref="ShowWhole"/>
    public static void KeepInView(SceneObject words, Rect bounds, float scale, float rise)
    {
        var view = Host.Camera!.VisibleArea;
        if (Current is not { } signs || !view.Contains(words.Position.AsVector2()))
            return;
        var area = WayOf(words, bounds, scale, rise);
        FreePlace.Find(area, view, signs._covers.ConvertAll(static cover => cover.Area), out var free);
        words.Position += new Vector3(free - area.Min, 0);
    }

    /// <summary>For what comes to lie there: words that appear in the same frame step aside.</summary>
    public static void MakeRoom(Rect area)
    {
        if (Current is not { } signs)
            return;
        signs._arrival = (area, Host.Clock.Time);
        signs.HideNumbers(area);
        foreach (var words in signs._words.FindAll(
                words => words.Start == Host.Clock.Time && words.Way.Overlaps(area)))
        {
            signs._words.Remove(words);
            var obstacles = signs.FindObstacles(words.Kind, words.Way, other => other.AreaFor(words.Rise));
            obstacles.Add(area);
            FreePlace.Find(words.Way, Host.Camera!.VisibleArea, obstacles, out var free);
            words.Words.Position += new Vector3(free - words.Way.Min, 0);
            signs._words.Add(words with { Way = words.Way with { X = free.X, Y = free.Y } });
        }
    }

    internal void Add(MapSign sign)
    {
        var index = sign.Rank == SignRank.Answer ? 0 : _signs.FindIndex(other => other.Rank < sign.Rank);
        _signs.Insert(index < 0 ? _signs.Count : index, sign);
        _untilCheck = 0;
    }

    internal void Remove(MapSign sign) => _signs.Remove(sign);

    internal void Add(HudCover cover)
    {
        _covers.Add(cover);
        _untilCheck = 0;
    }

    internal void Remove(HudCover cover)
    {
        _covers.Remove(cover);
        _untilCheck = 0;
    }

    protected override void OnCreate() => Current = this;

    private static Rect WayOf(SceneObject words, Rect bounds, float scale, float rise) => new(
        words.Position.X + bounds.X * scale, words.Position.Y + bounds.Y * scale, bounds.Width * scale,
        bounds.Height * scale + rise);

    private static bool OverlapsAny(Rect area, List<Rect> others)
    {
        foreach (var other in others)
            if (other.Overlaps(area))
                return true;
        return false;
    }

    private List<Rect> FindObstacles(WordsKind kind, Rect area, Func<FloatingWords, Rect> measure)
    {
        var obstacles = _covers.ConvertAll(static cover => cover.Area);
        var near = Rect.FromCorners(area.Min - new Vector2(Reach), area.Max + new Vector2(Reach));
        foreach (var sign in _signs)
            if (sign.HasRoom && sign.Measure(_growth) is var taken && taken.Overlaps(near))
                obstacles.Add(taken);
        _words.RemoveAll(static other => other.IsOver);
        foreach (var other in _words)
            if (kind == WordsKind.Number || other.Kind != WordsKind.Number)
                obstacles.Add(measure(other));
        return obstacles;
    }

    private void Arrange(Rect view)
    {
        (_view, _untilCheck) = (view, CheckTime);
        var pixels = SceneHelper.CanvasScale * Host.Camera!.PixelsPerUnit;
        _growth = Math.Max(ReadableScale * Host.RootCanvas!.ScaleFactor / pixels, 1);
        _covered.Clear();
        foreach (var cover in _covers)
            _covered.Add(cover.Area);
        _taken.Clear();
        _words.RemoveAll(static words => words.IsOver);
        foreach (var sign in _signs)
        {
            sign.StayWhole(view, _growth);
            var area = sign.Measure(_growth);
            if (!area.Overlaps(view))
                continue;
            sign.HasRoom = !AreHidden && !OverlapsAny(area, _taken)
                && (sign.Rank == SignRank.Answer || !IsCovered(area))
                && (sign.Rank >= SignRank.Button || !IsBelowWords(area))
                && (sign.Rank != SignRank.Hint || !(GuideManager.IsRunning<MapStep>() || HidesBody(area)));
            if (!sign.HasRoom)
                continue;
            _taken.Add(area);
            if (sign.Rank == SignRank.Answer)
                HideWords(area);
        }
    }

    private bool HidesBody(Rect hint)
    {
        foreach (var sign in _signs)
            if (sign.Body.X > 0 && sign.BodyArea.Overlaps(hint))
                return true;
        return false;
    }

    private void HideWords(Rect answer)
    {
        foreach (var words in _words)
            if (words.Way.Overlaps(answer))
                words.Hide();
    }

    private void HideNumbers(Rect news)
    {
        _words.RemoveAll(static words => words.IsOver);
        foreach (var words in _words)
            if (words.Kind == WordsKind.Number && words.AreaFor(0).Overlaps(news))
                words.Hide();
    }

    private bool IsBelowWords(Rect area)
    {
        foreach (var words in _words)
            if (words.Way.Overlaps(area))
                return true;
        return false;
    }

    private bool IsCovered(Rect area)
    {
        var rim = area.Size * Tolerance;
        return OverlapsAny(Rect.FromCorners(area.Min + rim, area.Max - rim), _covered);
    }
}
