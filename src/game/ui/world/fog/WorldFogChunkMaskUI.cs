/*
 * Keeps a sealed area shut until the wanted element lies on its tile and the land there is awake.
 * Drag events make the seal react to an element held over it, and attach events turn away what
 * doesn't belong. The tick, not the attach event, finds the right element in place and starts the
 * key's flight. The end of the flight calls the base's Unlock, which leads once to OnUnlock and so
 * to the chunk. Three looping effects follow from the state through RefreshEffects, which must run
 * after each change of that state.
 */
using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.World;
using OrvoGame.World.Element;
using Resource;

namespace OrvoGame.UI.World;

/// <summary>The seal of an area: one kind of element, put on its tile, sends the key flying into the mist.</summary>
public sealed class WorldFogChunkMaskUI : WorldFogChunkUI
{
    private const float CanvasUnits = 100;
    private const float FlightTime = 3;
    private const float FlightBend = 2;

    /// <summary>
    /// The room for the element's picture on the lock, width by height.
    /// </summary>
    private static readonly Vector2 LockRoom = new(98, 80);

    /// <summary>Lifts the wanted element over its own picture on the seal.</summary>
    private const int HoverOrder = 5;

    private GameWorld _world = null!;
    private WorldLocation _tile = null!;
    private SceneObject _key = null!;
    /// <summary>
    /// The wanted element while the last drag had it over this tile, else null. Change it through
    /// SetHovering only, which also keeps the sort orders and effects right.
    /// </summary>
    private ElementMainEntity? _hovering;
    private LoopEffect _glow = null!;
    private LoopEffect _shake = null!;
    private LoopEffect _trail = null!;
    /// <summary>
    /// Goes true once and isn't set back, so a seal's key flies a single time.
    /// </summary>
    private bool _isFlying;

    /// <summary>
    /// Asked of the world at each call, so it needs both _world and Chunk to be set.
    /// </summary>
    private bool IsAwake => _world.UnlockSys.IsAwakePosition(Chunk.BasePosition);

    protected override void OnOpen(object?[] paramsList)
    {
        base.OnOpen(paramsList);
        _world = WorldManager.GetWorld()!;
        _tile = new WorldLocation(Chunk.BasePosition);
        // Takes the tile for the seal; OnClose gives the same location back.
        _world.GetElementLayer().AllocLocation(_tile);
        _key = FindChild("KeyBlessed")!;
        // The effects and the key must be there before RefreshLockState, which already switches
        // them.
        _glow = new LoopEffect(() => PlayOnKey(ResDefine.SfxEffWand.EffWandGlow, isLoop: true));
        _shake = new LoopEffect(() => PlayOnKey(ResDefine.SfxEffWand.EffWandShake, isLoop: true));
        _trail = new LoopEffect(() => PlayOnKey(ResDefine.SfxEffWand.EffWandFly, isLoop: true));
        ShowWanted();
        RefreshLockState();
        AddClickEventToChild("Recast", OpenGuide, Configure.Audio.ClickUri);
        FindChild("Recast")!.GetOrAdd<MouseLight>().Part = UITransform;
        Listen<AttachElementEvent>(OnAttachElement);
        Listen<UnlockStoneEvent>(OnUnlockStone);
        Listen<UnlockFogEvent>(OnUnlockFog);
        Listen<DragElementEvent>(OnDragElement);
    }

    protected override void OnClose()
    {
        // Puts a raised element back to its usual order, or it would stay above the others after
        // the seal has gone.
        SetHovering(null);
        // The world is asked for again, since it may be gone when the seal closes; then there is
        // nothing to release.
        WorldManager.GetWorld()?.GetElementLayer().ReleaseLocation(_tile);
    }

    /// <summary>The element may also lie there from a game that was left while the key flew.</summary>
    protected override void OnTick(float deltaTime)
    {
        // The active key stands for awake land as of the last RefreshLockState. An empty tile
        // gives null, which equals no wanted ID. Without the check of _isFlying each tick would
        // start another flight.
        if (!_isFlying && _key.ActiveSelf
            && _world.GetElementLayer().GetMainElement(Chunk.BasePosition)?.ElementID == Chunk.WantedID)
            FlyKey();
    }

    protected override void OnUnlock()
    {
        // IsUnlocking is already true here, so this puts out the trail before the ray plays.
        RefreshEffects();
        PlayOnKey(ResDefine.SfxEffWand.EffWandRay, isLoop: false);
        Chunk.Unlock(true);
    }

    /// <summary>
    /// The guide gets the state of the land at the moment of the tap and doesn't follow later
    /// changes.
    /// </summary>
    private void OpenGuide() =>
        UIQueueHelper.Enqueue<WorldFogMaskGuideUI>(Chunk.GetFogValue(), Chunk.WantedID, IsAwake);

    /// <summary>On the lock, and pale on its foot exactly where the element will stand.</summary>
    private void ShowWanted()
    {
        // Without an address or a sprite the layout's own pictures stay, and the seal works as
        // before.
        if (WorldHelper.GetElementUri(Chunk.WantedID) is not { } uri
            || AssetManager.CreateAssetSync<Sprite>(uri) is not { } sprite)
            return;
        var picture = GetComponent<Image>("IconImage")!;
        picture.Sprite = sprite;
        picture.SetNativeSize();
        // From map units to canvas units: a foot at (0.5, 0.25) becomes (50, 25).
        var foot = WorldHelper.GetElementBasePosition(Chunk.WantedID) * CanvasUnits;
        // Half the size less the anchor leads from the anchor to the middle. A sprite of 100 by
        // 120 with its anchor at (50, 10) moves by (0, 50), so that its anchor and not its middle
        // meets the foot.
        picture.Object.LocalPosition = new Vector3(foot + sprite.Size / 2 - sprite.Anchor, 0);
        ShowOnLock("KeyDead/Icon", sprite);
        ShowOnLock("KeyBlessed/Icon", sprite);
    }

    /// <summary>As large as fits, whatever room its picture leaves around it.</summary>
    private void ShowOnLock(string path, Sprite sprite)
    {
        var picture = GetComponent<Image>(path)!;
        picture.Sprite = sprite;
        picture.SetNativeSize();
        var seen = sprite.Content;
        // The tighter side decides, so the shape is kept. Content of 196 by 100 gives 0.5 and 0.8,
        // and 0.5 wins: it is shown as 98 by 50.
        var scale = Math.Min(LockRoom.X / seen.Width, LockRoom.Y / seen.Height);
        picture.Object.LocalScale = new Vector3(scale, scale, 1);
        // Brings the middle of the visible part to where the layout had the picture's middle. In a
        // sprite of 200 by 200 with its content around (110, 90), a scale of 0.5 shifts it by (-5,
        // 5). The shift is added to the position, so a second call would move it again.
        picture.Object.LocalPosition += new Vector3((sprite.Size / 2 - seen.Center) * scale, 0);
    }

    private void RefreshLockState()
    {
        SetActive("KeyDead", !IsAwake);
        SetActive("KeyBlessed", IsAwake);
        RefreshEffects();
    }

    private void OnUnlockStone(UnlockStoneEvent unlocked)
    {
        // Stones and fog elsewhere send the same events; only those at this tile can change what
        // the lock shows.
        if (unlocked.Position == Chunk.BasePosition)
            RefreshLockState();
    }

    private void OnUnlockFog(UnlockFogEvent unlocked)
    {
        if (unlocked.Position == Chunk.BasePosition)
            RefreshLockState();
    }

    private void OnDragElement(DragElementEvent drag)
    {
        // Both the tile and the kind must fit. A drag that moves off the tile, or one of another
        // kind, ends the hovering.
        var isWanted = drag.Position == Chunk.BasePosition && drag.Master.ElementID == Chunk.WantedID;
        SetHovering(isWanted ? drag.Master : null);
    }

    /// <summary>What was held over the seal is back at its place before it is put down, or for good.</summary>
    private void OnAttachElement(AttachElementEvent attached)
    {
        // Asleep, the land refuses even the right element: the shaking stops and a toast tells
        // why.
        if (attached.Master == _hovering && !IsAwake)
        {
            SetHovering(null);
            ToastHelper.ShowScene(Lang.Get(TextId.LandStillAsleep), MatrixUtil.TileToWorldPos(Chunk.BasePosition));
            return;
        }
        // Another kind that ends on the seal's tile is sent elsewhere. The wanted one is left
        // lying for OnTick to find.
        if (attached.Master.Location.Position == Chunk.BasePosition && attached.Master.ElementID != Chunk.WantedID)
            _world.GetElementLayer().MoveElementToRandomPosition(attached.Master, Chunk.BasePosition);
    }

    private void FlyKey()
    {
        _isFlying = true;
        RefreshEffects();
        var start = _key.Position;
        // Keeps the key's own depth, so the way is flat and the bend can be reckoned in X and Y
        // alone.
        var end = new Vector3(MatrixUtil.TileToWorldPos(Chunk.GetStartPosition()), start.Z);
        var way = end - start;
        // A sideways step of length 2, square to the way: for a way of (4, 0) it is (0, 2). A way
        // of no length has no direction to normalise, so it gets no bend.
        var aside = way == Vector3.Zero ? way : FlightBend * Vector3.Normalize(new Vector3(-way.Y, way.X, 0));
        // The two middle points lie on opposite sides, which makes an S. From (0, 0) to (4, 0)
        // they are (2, 2) and (4, -2). The area opens only when the key arrives.
        Tween.On(_key).Path(start, start + way / 2 + aside, end - aside, end, FlightTime).Call(Unlock);
        AudioManager.PlaySound(Configure.Audio.World.MissionKeyFlyUri);
    }

    private void SetHovering(ElementMainEntity? element)
    {
        // The old element is lowered before the new one is raised. Each drag event may bring the
        // same element again, and the other way round it would end at 0. One that has died
        // meanwhile is left alone.
        if (_hovering is { IsAlive: true })
            _hovering.Actor.SetElementSortOrder(0);
        element?.Actor.SetElementSortOrder(HoverOrder);
        _hovering = element;
        RefreshEffects();
    }

    private void RefreshEffects()
    {
        // At most one of the three plays: the glow and the shake exclude each other by _hovering,
        // and both exclude the trail by _isFlying.
        _glow.Show(IsAwake && !_isFlying && _hovering is null);
        _shake.Show(!_isFlying && _hovering is not null);
        _trail.Show(_isFlying && !IsUnlocking);
    }

    private ParticleSfx? PlayOnKey(AssetUri uri, bool isLoop)
    {
        var sfx = SfxManager.PlayParticleSfx(_key, uri, isLoop);
        // The effect is sized in map units and hangs on a canvas, so it is enlarged by the units
        // between them.
        sfx?.Scale = new Vector2(CanvasUnits);
        return sfx;
    }
}
