/*
 * Keeps the building sites and picks one at random on request; with no sites FindSite gives null,
 * as there would be no index to draw.
 */
using OrvoGame.World.Build.Item;
using OrvoGame.World.Element;
using OrvoGame.World.Element.Entity;

namespace OrvoGame.World.Build.Container;

public sealed class BuildSiteContainer(GameWorld world) : BuildBaseContainer<BuildSiteItem>(world)
{
    /// <summary>Any one, by chance.</summary>
    public BuildSiteItem? FindSite() =>
        GetBuildList() is { Count: > 0 } sites ? sites[Host.Random.Range(0, sites.Count)] : null;

    protected override BuildSiteItem CreateBuild(ElementBuildEntity entity, ElementInfo info) => new(entity);
}
