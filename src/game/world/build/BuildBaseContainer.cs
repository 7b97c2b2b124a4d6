/*
 * Keeps the items of one kind of building and drives them. A push has the subclass make the item,
 * then places, starts and lists it; a pop shuts it down, unlists it and only then tells the
 * subclass. Items are looked up by their entity. The subscriptions of this class and its
 * subclasses share one holder, which Dispose ends before the items go.
 */
using OrvoFramework.Core.Base;
using OrvoFramework.Core.Event;
using OrvoGame.World.Build.Item;
using OrvoGame.World.Element;
using OrvoGame.World.Element.Entity;

namespace OrvoGame.World.Build.Container;

/// <summary>The buildings of one kind, in the order in which they came.</summary>
public abstract class BuildBaseContainer<T> : IBuildContainer
    where T : BuildBaseItem
{
    private readonly ListEx<T> _buildList = [];
    protected readonly Subscriptions _events = new();

    protected BuildBaseContainer(GameWorld world)
    {
        World = world;
        _events.On<AttachElementEvent>(OnAttachElement);
    }

    protected GameWorld World { get; }

    public ListEx<T> GetBuildList()
    {
        // Lookups and subclasses read the list through here, so it is flushed before they walk or
        // count it.
        _buildList.Flush();
        return _buildList;
    }

    public T? GetBuild(ElementBuildEntity? entity)
    {
        foreach (var item in GetBuildList())
            if (item.IsAlive && item.GetBuild() == entity)
                return item;
        return null;
    }

    public BuildBaseItem PushBuild(ElementBuildEntity entity, bool isNew, ElementInfo info)
    {
        // A second push of the same entity gets the item already there, and neither hook runs
        // again.
        if (GetBuild(entity) is { } present)
            return present;
        var item = CreateBuild(entity, info);
        // The tile is set before the item starts, and the subclass hook comes after the item is
        // listed, so that a sum over the list includes it.
        item.SetPosition(entity.Location.Position);
        item.OnPushBuild(isNew);
        _buildList.Add(item);
        OnPushBuild(item, isNew);
        return item;
    }

    public void PopBuild(ElementBuildEntity entity) => Pop(entity, isMerged: false);

    public void MergePopBuild(ElementBuildEntity entity) => Pop(entity, isMerged: true);

    public void OnOffline(long seconds) => _buildList.Foreach(static (item, time) => item.OnOffline(time), seconds);

    public void Tick(float deltaTime) => _buildList.Foreach(
        static (item, time) =>
        {
            if (item.IsAlive)
                item.Tick(time);
        },
        deltaTime);

    public void Dispose()
    {
        // No pop hook runs here, so the records that subclasses drop in OnPopBuild stay in place.
        _events.Dispose();
        _buildList.Foreach(static item => item.Dispose());
        _buildList.Clear();
    }

    protected abstract T CreateBuild(ElementBuildEntity entity, ElementInfo info);

    protected virtual void OnPushBuild(T item, bool isNew)
    {
    }

    protected virtual void OnPopBuild(T item, bool isMerged)
    {
    }

    private void Pop(ElementBuildEntity entity, bool isMerged)
    {
        if (GetBuild(entity) is not { } item)
            return;
        // The item's own hook needs it undisposed. The subclass hook comes last, when the list no
        // longer holds the item.
        item.OnPopBuild();
        item.Dispose();
        _buildList.Remove(item);
        OnPopBuild(item, isMerged);
    }

    private void OnAttachElement(AttachElementEvent evt)
    {
        if (evt.Master is ElementBuildEntity entity)
            GetBuild(entity)?.SetPosition(entity.Location.Position);
    }
}
