/*
 * Routes a building to the container of its kind and passes time on to the containers. They stand
 * in one array whose slots follow the numbers of BuildType, so the cast type is the index. Pushes
 * and pops reach one container; ticks, offline seconds and disposal reach them all in array order.
 * The properties give typed access to those that callers use beyond the common interface.
 */
using OrvoGame.Player.Currency;
using OrvoGame.World.Build.Container;
using OrvoGame.World.Build.Item;
using OrvoGame.World.Element;
using OrvoGame.World.Element.Entity;

namespace OrvoGame.World.Build;

/// <summary>What the buildings of a world do: an item for each one on living land, a container for each kind.</summary>
public sealed class BuildSystem : WorldBaseSystem
{
    /// <summary>By <see cref="BuildType"/>.</summary>
    private readonly IBuildContainer[] _containerList;

    public BuildSystem(GameWorld world)
        : base(world)
    {
        // The order must match BuildType: Site 0, House 1, Wood 2, Coin 3, Jar 4, Upgrade 5. With
        // the two stores swapped, a coin store would count towards the wood limit.
        _containerList =
        [
            SiteContainer = new BuildSiteContainer(world),
            HouseContainer = new BuildHouseContainer(world),
            new BuildStoreContainer(world, CurrencyType.Wood),
            new BuildStoreContainer(world, CurrencyType.Coin),
            JarContainer = new BuildJarContainer(world),
            UpgradeContainer = new BuildUpgradeContainer(world),
        ];
    }

    public BuildSiteContainer SiteContainer { get; }

    public BuildHouseContainer HouseContainer { get; }

    public BuildJarContainer JarContainer { get; }

    public BuildUpgradeContainer UpgradeContainer { get; }

    /// <summary>
    /// The type must have a slot; a number past the last one throws an IndexOutOfRangeException.
    /// </summary>
    public BuildBaseItem PushBuild(BuildType type, ElementBuildEntity entity, bool isNew, ElementInfo info) =>
        _containerList[(int)type].PushBuild(entity, isNew, info);

    public void PopBuild(BuildType type, ElementBuildEntity entity) => _containerList[(int)type].PopBuild(entity);

    public void MergePopBuild(BuildType type, ElementBuildEntity entity) =>
        _containerList[(int)type].MergePopBuild(entity);

    public void OnOffline(long seconds)
    {
        foreach (var container in _containerList)
            container.OnOffline(seconds);
    }

    public override void Tick(float deltaTime)
    {
        foreach (var container in _containerList)
            container.Tick(deltaTime);
    }

    public override void Dispose()
    {
        foreach (var container in _containerList)
            container.Dispose();
    }
}
