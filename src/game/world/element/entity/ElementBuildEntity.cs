using OrvoGame.World.Build;
using OrvoGame.World.Build.Item;
using OrvoGame.World.Element.Entity;

namespace OrvoGame.World.Element;

/// <summary>Counts as a building of its world while it is active.</summary>
public sealed class ElementBuildEntity(
    string name, SceneObject trans, ElementLayer layer, ElementInfo info, WorldLocation location, BuildType buildType)
    : ElementMainEntity(name, trans, layer, info, location)
{
    public BuildType BuildType { get; } = buildType;

    public BuildBaseItem? BuildItem { get; private set; }

    /// <summary>It would carry its neighbours off, for a tap that only closes its window.</summary>
    public override bool CanBeSent => false;

    public override void OnPushLayer(bool isNew, bool fromMerge)
    {
        if (IsUnlocked)
            BuildItem ??= GetWorld().BuildSys.PushBuild(BuildType, this, isNew, Info);
    }

    public override void OnPopLayer() => GetWorld().BuildSys.PopBuild(BuildType, this);

    public override void OnMergePopLayer() => GetWorld().BuildSys.MergePopBuild(BuildType, this);
}
