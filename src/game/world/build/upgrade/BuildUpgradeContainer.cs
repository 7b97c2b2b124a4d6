using OrvoGame.World.Build.Item;
using OrvoGame.World.Element;
using OrvoGame.World.Element.Entity;

namespace OrvoGame.World.Build.Container;

/// <summary>
/// What was handed in is saved by tile. The element's record holds the same object, so it goes along into a loot orb.
/// </summary>
public sealed class BuildUpgradeContainer(GameWorld world) : BuildBaseContainer<BuildUpgradeItem>(world)
{
    private BuildSystemInfo Records => World.GetBuildSystemInfo();

    protected override BuildUpgradeItem CreateBuild(ElementBuildEntity entity, ElementInfo info)
    {
        var saved = Records.GetUpgradeInfo(entity.Location.Position);
        if (saved is not null && !GetBuildList().Any(item => item.Info == saved))
            info.UpgradeInfo = saved;
        else
            Records.UpgradeList.Add(info.UpgradeInfo);
        return new BuildUpgradeItem(entity, info);
    }

    protected override void OnPopBuild(BuildUpgradeItem item, bool isMerged) => Records.UpgradeList.Remove(item.Info);
}
