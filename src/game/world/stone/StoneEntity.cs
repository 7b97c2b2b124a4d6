/*
 * Draws one ground tile from a top, four edges and a cliff. The constructor takes the kind from
 * the map and chooses sprites by which neighbours have ground; SetUnlockState tints them by fog
 * and unlock state, and Popup plays the jump. Neighbours are looked up in the map data, not among
 * created tiles, so the order of creation does not matter.
 */
using OrvoFramework.Helper;
using OrvoGame.Helper;
using OrvoGame.World.Unlock;

namespace OrvoGame.World.Stone;

/// <summary>One tile of ground, with an edge towards the water and a cliff where one can be seen.</summary>
public sealed class StoneEntity : WorldBaseEntity
{
    private static readonly Vector2Int Left = new(-1, 0);
    private static readonly Vector2Int Below = new(0, 1);

    /// <summary>
    /// Negation gives the opposite sides: -Left is (1, 0), -Below is (0, -1). Each name is both a
    /// child object and a key into the look's edges.
    /// </summary>
    private static readonly (string Name, Vector2Int Side)[] Edges =
        [("tl", Left), ("tr", -Left), ("tt", -Below), ("tb", Below)];

    /// <summary>
    /// Heights are measured from the resting place, not from the step before, so the closing 0
    /// brings the tile back exactly. The seconds add up to 0.67.
    /// </summary>
    private static readonly (float Height, float Seconds)[] Bounce =
        [(0.2f, 0.07f), (-0.26f, 0.13f), (0.06f, 0.13f), (-0.04f, 0.17f), (0, 0.17f)];

    private readonly StoneLayer _layer;
    private readonly SpriteRenderer _cliff;
    private readonly StoneTint _tint;
    private Tween? _popup;

    public StoneEntity(string name, SceneObject trans, int stoneID, WorldLocation location, StoneLayer layer)
        : base(name, trans, isPooled: true)
    {
        StoneID = stoneID;
        Location = location;
        Kind = layer.GetWorld().GetMapData().PropertyData[location.Position.X, location.Position.Y].StoneKind;
        IsAttachLayer = true;
        _layer = layer;
        _cliff = GetComponent<SpriteRenderer>("stone")!;
        _tint = new StoneTint(
            [trans.Get<SpriteRenderer>()!, _cliff, .. Edges.Select(edge => GetComponent<SpriteRenderer>(edge.Name)!)]);
        // Comes last because it reads the id, kind, location, layer and cliff set above.
        UpdateStoneBoard();
    }

    public int StoneID { get; }

    public WorldLocation Location { get; }

    public StoneKind Kind { get; }

    private bool IsCliffSeen => !HasNeighbour(Left) || !HasNeighbour(Below);

    public override void Dispose()
    {
        // The object is pooled: a tween left running could still move it in its next use.
        _popup?.Stop();
        _tint.Stop();
        base.Dispose();
    }

    /// <summary>It stays only on land that lies under paid fog.</summary>
    public void SetBaseColor(Color color) => GetComponent<SpriteRenderer>()!.Color = color;

    /// <param name="isAtOnce">Otherwise the colour spreads within a moment.</param>
    public void SetUnlockState(bool isUnlock, bool isAtOnce = false)
    {
        var (world, tile) = (_layer.GetWorld(), Location.Position);
        // Leaves before the tint is touched, so the base colour stays as it is.
        if (world.IsFogPaidPosition(tile) && world.IsFogPosition(tile))
            return;
        // A hedge tile in the Normal state counts as awake even when isUnlock is false.
        var isAwake = isUnlock
            || (world.IsHedgePosition(tile) && world.UnlockSys.GetUnlockState(tile) == UnlockState.Normal);
        var shift = isAwake ? StoneTint.None : WorldHelper.GetStoneAttachColor(tile);
        if (isAtOnce)
            _tint.Set(shift);
        else
            _tint.Blend(shift);
    }

    /// <summary>The tile jumps out of the ground and settles.</summary>
    public void Popup(Action finished)
    {
        // Shown during the jump even where neighbours hide it; the closing callback goes back to
        // what IsCliffSeen says.
        SetActive("stone", true);
        var rest = GetTransform().LocalPosition;
        _popup = Tween.On(GetTransform());
        foreach (var (height, seconds) in Bounce)
            _popup.Move(rest + new Vector3(0, height, 0), seconds);
        _popup.Call(() =>
        {
            SetActive("stone", IsCliffSeen);
            finished();
        });
    }

    /// <summary>
    /// Goes by the tile and ignores the given position, so the jump does not change the drawing
    /// order.
    /// </summary>
    protected override float GetZOrder(Vector2 position) => _layer.GetZOrder(Location.Position);

    /// <summary>
    /// Off the map the layer's id is 0, so tiles at the border get edges there.
    /// </summary>
    private bool HasNeighbour(Vector2Int side) => _layer.HasData(Location.Position + side);

    /// <summary>Every picture that shows is set anew: the pooled object may have been another ground.</summary>
    private void UpdateStoneBoard()
    {
        var look = Configure.World.GetStoneLook(Kind, StoneID);
        // Ids with ground start at 1, so 1 and 3 take top 0 and 2 takes top 1; an id of 0 would
        // give index -1.
        SpriteHelper.ReplaceSprite(GetComponent<SpriteRenderer>(), look.Tops[(StoneID - 1) % 2]);
        foreach (var (name, side) in Edges)
        {
            var isShown = !HasNeighbour(side);
            SetActive(name, isShown);
            if (isShown)
                SpriteHelper.ReplaceSprite(GetComponent<SpriteRenderer>(name), look.Edges[name]);
        }
        SetActive("stone", IsCliffSeen);
        var cliffs = _layer.GetWorld().IsFogPaidPosition(Location.Position)
            ? Configure.World.StonePaidListUri
            : look.Cliffs;
        // Set even while the cliff is hidden, because Popup will show it.
        SpriteHelper.ReplaceSprite(_cliff, Host.Random.Pick(cliffs));
    }
}
