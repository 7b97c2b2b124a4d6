namespace Tolvan.Shots;

/// <summary>
/// Several moments of something that moves, side by side: each copy begins so early that the picture shows it at
/// its moment.
/// </summary>
internal sealed class Film : Component, IFrameHook
{
    private const float Width = 20000;

    private readonly List<(int Frame, Action Begin)> _starts = [];
    private int _frame;

    /// <summary>Frames until the picture, long enough for a copy's latest moment.</summary>
    public const int Frames = 600;

    public static Film Begin(Color ground)
    {
        var page = new TexturePage("white", 1, 1, () => [255, 255, 255, 255]);
        var back = new SceneObject("Ground") { LocalPosition = new Vector3(0, 0, 500) }.Add<SpriteRenderer>();
        back.Sprite = new Sprite("white", page)
        {
            Size = new Vector2(Width),
            Anchor = new Vector2(Width / 2),
            Content = new Rect(0, 0, Width, Width),
            Uv = new Rect(0, 0, 1, 1),
        };
        back.Color = ground;
        var film = new Film();
        new SceneObject("Film").Add(film);
        return film;
    }

    /// <param name="make">Makes the copy; it is told to play right away.</param>
    public void Show(float seconds, Vector2 place, Func<SceneObject> make) =>
        _starts.Add((Frames - (int)(seconds * 60), () => make().LocalPosition = new Vector3(place, 0)));

    public void OnFrame()
    {
        _frame++;
        foreach (var (frame, begin) in _starts)
            if (frame == _frame)
                begin();
    }
}
