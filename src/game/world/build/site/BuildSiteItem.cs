using OrvoGame.World.Element;

namespace OrvoGame.World.Build.Item;

/// <summary>A place that waits for builders.</summary>
public sealed class BuildSiteItem(ElementBuildEntity entity) : BuildBaseItem(entity);
