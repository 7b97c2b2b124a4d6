/*
 * Lets a figure wander around a home tile, walking and working in turn. SetOut picks a goal,
 * OnFrame moves towards it, Arrive starts a rest, and when the rest runs out OnFrame calls SetOut
 * again. The field _rest decides between the two: above zero the figure stays where it is.
 */
using OrvoGame.Helper;

namespace Tolvan.Demo;

/// <summary>Walks from tile to tile, looks the way it goes and works a while. It is glad about a tap.</summary>
public sealed class Walker(DemoGame game, DemoMap map, Vector2Int home) : Component, IFrameHook, IPointerClick
{
    private const float Speed = 1.1f;
    private const int Range = 3;

    private static readonly string[] Works = ["idle", "collect", "build"];

    private Skeleton _figure = null!;
    private Vector2Int _tile;
    private Vector2 _place;
    private float _rest;

    public void OnFrame()
    {
        var target = MatrixUtil.TileIndexToWorldPos(_tile);
        if (_rest > 0)
        {
            _rest -= Host.Clock.Delta;
            if (_rest <= 0)
                SetOut();
            return;
        }

        var way = target - _place;
        var step = Speed * Host.Clock.Delta;
        // A way no longer than one step ends on the target itself, so the figure never overshoots
        // and a way of length zero is never normalised.
        if (way.Length() > step)
            Stand(_place + Vector2.Normalize(way) * step);
        else
            Arrive(target);
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        game.Diary.Note($"hello {Object.Template!.Name}");
        // Stops a walk at once. When this rest is over SetOut picks a fresh tile, so the old goal
        // is dropped.
        _rest = 1.2f;
        _figure.Play("joy", loop: false);
    }

    protected override void OnCreate()
    {
        _figure = Object.Find("base")!.Get<Skeleton>()!;
        // Must come before SetOut, which compares the goal with _place to choose the side to look
        // at.
        Stand(MatrixUtil.TileIndexToWorldPos(home));
        SetOut();
    }

    private void SetOut()
    {
        // Draws tiles up to 3 away on both axes until one is awake, so there has to be one around
        // home for the loop to end.
        do
            _tile = home + new Vector2Int(Host.Random.Range(-Range, Range + 1), Host.Random.Range(-Range, Range + 1));
        while (!map.IsAwake(_tile));
        var isLeft = MatrixUtil.TileIndexToWorldPos(_tile).X < _place.X;
        var scale = _figure.Object.LocalScale;
        _figure.Object.LocalScale = scale with { X = MathF.Abs(scale.X) * (isLeft ? -1 : 1) };
        _figure.Play("move", loop: true);
    }

    private void Arrive(Vector2 target)
    {
        Stand(target);
        _rest = Host.Random.Range(1f, 3f);
        _figure.Play(Works[Host.Random.Range(0, Works.Length)], loop: true);
    }

    /// <summary>The lower on the map, the nearer.</summary>
    private void Stand(Vector2 place)
    {
        _place = place;
        Object.LocalPosition = new Vector3(place, Camp.Depth + MatrixUtil.WorldToTilePos(place).Y / -25 + 8);
    }
}
