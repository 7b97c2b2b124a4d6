/*
 * Turns presses, drags and taps on workers into focus, movement and work orders. Register wires up
 * the handlers, and the layer calls UnRegister through LetGo. A press takes the worker off the
 * layer and remembers where it stood; a drag moves it and keeps track of the landing place and the
 * tile under the pointer. The release puts it back on the layer and, after a drag, offers it the
 * job on that tile. One worker is held at a time, and drags and releases of others are ignored.
 */
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Helper;
using OrvoGame.UI;
using OrvoGame.UI.World;
using OrvoGame.World.Element;
using OrvoGame.World.Work;

namespace OrvoGame.World.Npc;

/// <summary>
/// A tap chooses a worker, a drag carries it, and a drop on a job sets it to work. A double tap on an enemy calls a
/// worker to fight it.
/// </summary>
public sealed class NpcTouchController(NpcLayer layer) : IDisposable
{
    private const float ReturnTime = 0.2f;

    private static readonly Vector2 ArrowOffset = new(0, 0.3f);
    /// <summary>
    /// Added to the position before Body is compared, so a worker can be gripped from -0.38 to 0.38
    /// across and from -0.05 to 1.25 in height (0.6 minus and plus 0.65).
    /// </summary>
    private static readonly Vector2 BodyMiddle = new(0, 0.6f);

    /// <summary>From the middle to its edges.</summary>
    private static readonly Vector2 Body = new(0.38f, 0.65f);

    private BaseNpc? _held;
    private Vector2 _begin;
    private DropPlace? _drop;

    /// <summary>Null where it is to go back.</summary>
    private WorldLocation? _landing;
    private Vector2 _dragOffset;
    private Vector2Int _hoveredTile;
    private bool _isDrag;
    /// <summary>
    /// True when the last press chose the worker, false when it was chosen before; OnClick tells
    /// the two apart by it.
    /// </summary>
    private bool _isFirstFocus;
    private WorldWorkArrowUI? _arrow;

    /// <summary>Off, presses and taps do nothing.</summary>
    public bool Enabled { get; set; } = true;

    private GameWorld World => layer.GetWorld();

    public void Register(BaseNpc npc)
    {
        var touch = npc.RegisterTouch();
        touch.IsFixed = npc.IsEnemy;
        touch.TakesDrag = place => !npc.IsEnemy && IsOnBody(npc, place);
        // An enemy gets no press or drag handlers, so it can't be held or moved from here.
        if (npc.IsEnemy)
        {
            touch.DoubleClickInterval = Host.Input.DoubleClickTime;
            touch.DoubleClick += _ => OnDoubleClick(npc);
            return;
        }
        npc.GetComponent<BoxCollider>("base")!.GivesWay = true;
        touch.PointerDown += data => OnPointerDown(npc, data.Location);
        touch.Drag += data => OnDrag(npc, data.Location);
        touch.CalledOff += () => OnCalledOff(npc);
        touch.PointerUp += _ => OnPointerUp(npc);
        touch.Click += _ => OnClick();
    }

    public void UnRegister(BaseNpc npc)
    {
        npc.UnRegisterTouch();
        if (npc != _held)
            return;
        // Later drag and release events for it then fall through, and nothing attaches it to the
        // layer again.
        _held = null;
        CloseArrowUI();
    }

    public void Dispose() => CloseArrowUI();

    /// <summary>Its touch area is wider, so that even a small one is easy to tap.</summary>
    private static bool IsOnBody(BaseNpc npc, Vector2 screenPos) =>
        Vector2.Abs(ToMap(npc, screenPos) - npc.Position - BodyMiddle) is var off && off.X < Body.X && off.Y < Body.Y;

    private static Vector2 ToMap(BaseNpc npc, Vector2 screenPos) =>
        SpriteHelper.ScreenPosToLocalPos(npc, screenPos).AsVector2();

    private void OnPointerDown(BaseNpc npc, Vector2 screenPos)
    {
        if (!Enabled || npc.Work.IsIndoors())
            return; // who is on the way in can still be seen
        // Keeps the gripped point under the pointer. Taken anew even for one already held, whose
        // starting place and drop search stay as they were.
        _dragOffset = ToMap(npc, screenPos) - npc.Position;
        if (npc == _held)
            return; // handed back after a pinch
        (_held, _begin) = (npc, npc.Position);
        _drop = new DropPlace(World, new WorldLocation(npc.GetMapPosition()), at => World.HasData(at.Position));
        _isDrag = false;
        _hoveredTile = Configure.InvalidTileIndex;
        // Stops its walk and clears its target, or it would move on under the player's hand.
        // OnPointerUp attaches it again.
        layer.DetachNpc(npc);
        _isFirstFocus = layer.SetFocusNpc(npc);
        Analyzer.CoreEntity.Click(ElementKind.None, npc.NpcID);
    }

    private void OnDrag(BaseNpc npc, Vector2 screenPos)
    {
        if (npc != _held)
            return;
        _isDrag = true;
        npc.Actor.Lift(true);
        npc.Position = ToMap(npc, screenPos) - _dragOffset;
        _landing = _drop?.Find(screenPos, npc.Position);
        var tile = DropPlace.IsOffMap(screenPos)
            ? Configure.InvalidTileIndex
            : World.GetTileIndexWithScreenPos(screenPos);
        // The arrow changes only with the tile; moving about within one neither closes nor reopens
        // it.
        if (tile == _hoveredTile)
            return;
        _hoveredTile = tile;
        CloseArrowUI();
        if (FindHoveredJob() is not { } element)
            return;
        var at = ArrowOffset + element.MiddleOffset;
        _arrow = SceneHelper.OpenUI<WorldWorkArrowUI>(element, new Vector3(at, 0), element);
    }

    private void OnCalledOff(BaseNpc npc)
    {
        // With no landing place and no tile, a release after a drag sends it back to where it was
        // picked up.
        if (npc == _held)
            (_landing, _hoveredTile) = (null, Configure.InvalidTileIndex);
    }

    private void OnPointerUp(BaseNpc npc)
    {
        if (npc != _held)
            return;
        // Dropped on a job it stays where it is, even off the land, since the job decides where it
        // goes next. This must come before AttachNpc, which takes over the final position.
        if (_isDrag && FindHoveredJob() is null)
            Settle(npc);
        _held = null;
        npc.Actor.Lift(false);
        layer.AttachNpc(npc, npc.Position);
        // After a mere tap the focus stays, so that a click on a tile can send the worker there.
        if (!_isDrag)
            return;
        layer.SetFocusNpc(null);
        CloseArrowUI();
        if (FindHoveredJob() is { } element)
            SetToWork(npc, element);
    }

    /// <summary>Out of the water, or back.</summary>
    private void Settle(BaseNpc npc)
    {
        var from = npc.Position;
        // Three cases: no landing place means back to the start, a drop off the land moves to the
        // landing tile, and a drop on land stays exactly where it fell.
        if (_landing is null)
            npc.Position = _begin;
        else if (!World.HasData(npc.GetMapPosition()))
            npc.Position = World.GetTileWorldPosWithIndex(_landing.Position);
        if (npc.Position != from)
            npc.Actor.SlideFrom(from, ReturnTime);
    }

    private void OnClick()
    {
        // The tap that chose it must not let go of it at once; the next tap on it does.
        if (Enabled && !_isFirstFocus)
            layer.SetFocusNpc(null);
    }

    private void OnDoubleClick(BaseNpc npc)
    {
        if (Enabled)
            npc.OnDoubleClick();
    }

    private ElementMainEntity? FindHoveredJob() =>
        World.GetElementLayer().GetMainElement(_hoveredTile) is { } element && element.IsState(ElementState.Collect)
            ? element
            : null;

    private void SetToWork(BaseNpc npc, ElementMainEntity element)
    {
        var toastPos = npc.Position + Vector2.UnitY;
        // A build site is exempt; for other jobs the order is refused before anyone else loses a
        // place.
        if (element.Kind != ElementKind.BuildSite && !World.GetElementLayer().HasEmptyPosition(npc.GetMapPosition()))
        {
            MiscHelper.ShowNoPlaceToast(toastPos);
            return;
        }
        // Makes room where the order limits its workers, before the new one is published. A tired
        // worker pushes nobody out.
        if (!npc.Work.IsTired() && World.WorkSys.PickupOrder(element) is { } order && order.IsLimitWorker())
            order.AbortOneNotForceContract();
        var state = World.WorkSys.PublishOrder(WorkOrderDescriptor.ToWorkOn(element, true), npc);
        WorldHelper.ShowWorkPublishStateToast(state, toastPos);
        if (state == WorkPublishState.Succeed)
            AudioManager.PlaySound(Configure.Audio.World.CallNpcUri);
    }

    private void CloseArrowUI()
    {
        SceneHelper.CloseUI(_arrow);
        _arrow = null;
    }
}
