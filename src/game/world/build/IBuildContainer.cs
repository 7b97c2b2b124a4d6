/*
 * Lets BuildSystem drive containers alike, whatever item type they hold, through pushes, pops,
 * ticks, offline time and disposal.
 */
using OrvoFramework.Interface;
using OrvoGame.World.Build.Item;
using OrvoGame.World.Element;
using OrvoGame.World.Element.Entity;

namespace OrvoGame.World.Build.Container;

public interface IBuildContainer : ITick, IDisposable
{
    BuildBaseItem PushBuild(ElementBuildEntity entity, bool isNew, ElementInfo info);

    void PopBuild(ElementBuildEntity entity);

    void MergePopBuild(ElementBuildEntity entity);

    void OnOffline(long seconds);
}
