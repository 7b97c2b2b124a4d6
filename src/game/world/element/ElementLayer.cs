using OrvoFramework.Core.Base;
using OrvoFramework.Core.Event;
using OrvoFramework.Core.Log;
using OrvoGame.Helper;
using OrvoGame.World.Element.Entity;
using OrvoGame.World.LootOrb;

namespace OrvoGame.World.Element;

/// <summary>All elements of a world, and the one way to put them on the map, move them and take them away.</summary>
public sealed class ElementLayer : WorldBaseLayer
{
    private readonly ElementGrid _grid;
    private readonly ElementPlacer _placer;
    private readonly ElementMover _mover;
    private readonly ElementFocus _focus;
    private readonly Glints _glints;

    public ElementLayer(GameWorld world)
        : base(WorldLayerType.Element, world)
    {
        _grid = new ElementGrid(world);
        _placer = new ElementPlacer(this, _grid, _entityList);
        _mover = new ElementMover(this, _grid);
        _focus = new ElementFocus(this, _grid);
        _glints = new Glints(this);
        TouchController = new ElementTouchController(this, _grid);
        MergeController = new ElementMergeController(this);
        Matcher = new ElementMatcher(this, _entityList);
        Locater = new ElementLocater(this);
    }

    public ElementTouchController TouchController { get; }

    public ElementMergeController MergeController { get; }

    public ElementMatcher Matcher { get; }

    public ElementLocater Locater { get; }

    /// <summary>For developers: producers show their countdowns.</summary>
    public bool ElementStatesIsShow { get; private set; }

    /// <summary>Valuable enough to ask before it is used, if the player wants that.</summary>
    public static bool IsNeedConfirm(ElementMainEntity master) => master.Kind switch
    {
        ElementKind.BlessingOrb or ElementKind.Coin or ElementKind.Wood => master.Level > 4,
        ElementKind.Gem => master.Level > 1,
        ElementKind.Box => master.Level > 3,
        _ => false,
    };

    public override void Generate()
    {
        _placer.Generate();
        _entityList.Flush();
    }

    public override void Tick(float deltaTime)
    {
        _entityList.Foreach(TickOrDrop, (_entityList, deltaTime));
        MergeController.Tick(deltaTime);
        TouchController.Tick();
        _focus.Tick(deltaTime);
        _glints.Tick(deltaTime);
    }

    public override void Dispose()
    {
        _glints.Dispose();
        base.Dispose();
    }

    /// <summary>Adds what is carried or flying to the record for a save; the live grid stays as it is.</summary>
    public override void Archive() => _grid.SaveLifted();

    public void OnOffline(long seconds) =>
        _entityList.Foreach(static (entity, time) => entity.OnOffline(time), seconds);

    public void SwitchAllElementStatesIsShow() => ElementStatesIsShow = !ElementStatesIsShow;

    public ElementBaseEntity?[,] GetElementList() => _grid.Cells;

    /// <summary>The element that covers the tile.</summary>
    public ElementMainEntity? GetMainElement(Vector2Int position) =>
        _grid[position] is { } element && IsValidPosition(position) ? element : null;

    /// <summary>Ground that is out of the fog.</summary>
    public override bool IsValidPosition(Vector2Int position) => _world.HasData(position);

    public override bool IsValidLocation(WorldLocation location) =>
        location.Size != Vector2Int.Zero && base.IsValidLocation(location);

    /// <summary>
    /// Land to put things on. A tile whose fog is still lifting is none yet: what the fog hides is to appear there, and
    /// a save would keep the fog over whatever came first.
    /// </summary>
    public bool IsUsablePosition(Vector2Int position) => IsValidPosition(position)
        && _world.UnlockSys.IsAwakePosition(position) && _world.GetFogLayer().GetFog(position) is null;

    public bool IsUsableLocation(WorldLocation location) => location.ForeachFalse(IsUsablePosition);

    public bool IsEmptyPosition(Vector2Int position) =>
        _grid[position] is null && IsUsablePosition(position) && !_grid.IsReserved(position);

    public bool IsEmptyLocation(WorldLocation location) => IsEmpty(Footprint.Of(location));

    /// <summary>Anywhere within reach of the tile.</summary>
    public bool HasEmptyPosition(Vector2Int position) => Locater.FindRoom(position, Vector2Int.One) is not null;

    /// <summary>Nothing new is placed there until this very object is released.</summary>
    public void AllocLocation(WorldLocation location) => _grid.Reserve(location);

    public void ReleaseLocation(WorldLocation? location) => _grid.Release(location);

    /// <summary>A new element on the free tile nearest to the position; null without room.</summary>
    /// <param name="canOrb">Without room it becomes a loot orb.</param>
    /// <param name="beginPos">A place in the world from which it flies in.</param>
    public ElementMainEntity? PushElement(
        int elementID, Vector2Int position, bool isNew, bool canOrb, Vector2? beginPos = null, int orbNameID = 0,
        LootOrbQuality orbQuality = LootOrbQuality.Normal, bool fromMerge = false) =>
        _placer.PushOne(elementID, new Arrival(position, isNew, fromMerge, beginPos), canOrb, orbNameID, orbQuality);

    /// <summary>Those without room share one orb.</summary>
    public void PushElementList(
        int elementID, int count, Vector2Int position, bool isNew, bool canOrb, Vector2? beginPos = null,
        int orbNameID = 0, bool fromMerge = false) =>
        _placer.PushMany(elementID, count, new Arrival(position, isNew, fromMerge, beginPos), canOrb, orbNameID);

    /// <param name="paramsList">Id, count, id, count.</param>
    /// <returns>Those that found room.</returns>
    public List<ElementMainEntity> PushElementList(
        int[]? paramsList, Vector2Int position, bool isNew, bool canOrb, Vector2? beginPos = null, int orbNameID = 0) =>
        _placer.PushPairs(paramsList, new Arrival(position, isNew, false, beginPos), canOrb, orbNameID);

    /// <summary>On that very tile, locked or not; beside it only when another element lies there.</summary>
    public ElementMainEntity? PushElementAbsolute(
        ElementInfo info, Vector2Int position, bool isNew, bool fromMerge, Vector2? beginPos = null) =>
        _placer.Place(info, new Arrival(position, isNew, fromMerge, beginPos));

    public void PopElement(ElementMainEntity? entity) => _placer.Pop(entity, isMerged: false);

    public void MergePopElement(ElementMainEntity? entity) => _placer.Pop(entity, isMerged: true);

    /// <summary>False, and nothing changes, when the tiles are no ground or belong to another element.</summary>
    public bool AttachElement(ElementMainEntity? entity, WorldLocation location)
    {
        if (entity is not { IsAlive: true } || !IsValidPosition(location.Position) || !_grid.Put(entity, location))
            return false;
        entity.Actor.RefreshDepth();
        entity.Actor.ShowHome(location.Position);
        EventManager.SendGuarded(new AttachElementEvent(entity));
        return true;
    }

    public void DetachElement(ElementMainEntity? entity)
    {
        if (entity is not { IsAlive: true } || !IsValidPosition(entity.Location.Position))
            return;
        if (_grid[entity.Location.Position] is { } other && other != entity)
            OLogger.OInfo("DetachElement<{0}> Not Null", entity.Location);
        _grid.Lift(entity);
        EventManager.SendGuarded(new DetachElementEvent(entity));
    }

    public bool ElementCanMoveTo(ElementMainEntity entity, WorldLocation location) => _mover.CanMove(entity, location);

    /// <summary>What lies there makes room. Whatever has moved merges on arrival if it can.</summary>
    public bool MoveElement(ElementMainEntity entity, Vector2Int newPosition, Action? finished = null) =>
        _mover.Move(entity, newPosition, finished);

    /// <summary>To the nearest free place; false when there is none and it has become a loot orb.</summary>
    public bool MoveElementToRandomPosition(
        ElementMainEntity entity, Vector2Int basePosition, Action? finished = null) =>
        _mover.MoveNear(entity, basePosition, finished);

    /// <summary>Back to where it belongs.</summary>
    public void ResetElement(ElementMainEntity entity) => _mover.Return(entity);

    /// <summary>Moves it unless that would leave another element without room.</summary>
    public bool MoveElementIfAllFit(ElementMainEntity entity, Vector2Int newPosition) =>
        _mover.HasRoomFor(entity, newPosition) && MoveElement(entity, newPosition);

    public ElementMainEntity? GetFocusElement() => _focus.Element;

    /// <summary>True when the focus has changed.</summary>
    public bool SetFocusElement(ElementMainEntity? entity) => _focus.Set(entity);

    public override bool OnTileClick(Vector2Int tilePos) => _focus.OnTileClick(tilePos);

    /// <summary>Kept for an element that is on its way there.</summary>
    internal bool IsReserved(Vector2Int position) => _grid.IsReserved(position);

    internal bool IsEmpty(Footprint area) => area.All(this, static (layer, tile) => layer.IsEmptyPosition(tile));

    /// <summary>
    /// The text that says why a tap would be a pity, so that it asks first: a star's basket or dew comes home if it is
    /// left alone, good dew waits in the camp for new land, and some taps grow back only as long as one is left.
    /// </summary>
    internal static int? WhyKeep(ElementMainEntity master) => master.Kind switch
    {
        ElementKind.Box when master.Info.IsStarGift => TextId.KeptComesHome,
        ElementKind.BlessingOrb when master.GetWorld().UnlockSys.HasLandToWake => null,
        ElementKind.BlessingOrb when master.Info.IsStarGift => TextId.KeptComesHome,
        ElementKind.BlessingOrb when master.Level > 4 && WorldHelper.IsCampWorld() => TextId.NoLandToWake,
        ElementKind.Variant when WorldHelper.IsCampWorld() && master.Fission?.IsAtLastTap == true => TextId.LastTap,
        _ => null,
    };

    /// <summary>The dead leave the list here: a removal queued in the frame of the addition would be lost.</summary>
    private static void TickOrDrop(WorldBaseEntity entity, (ListEx<WorldBaseEntity> List, float Time) frame)
    {
        if (entity.IsAlive)
            entity.Tick(frame.Time);
        else
            frame.List.Remove(entity);
    }
}
