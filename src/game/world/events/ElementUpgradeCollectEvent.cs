using OrvoFramework.Core.Event;

namespace OrvoGame.World;

/// <summary>An element was handed in for an upgrade.</summary>
public sealed class ElementUpgradeCollectEvent : BaseEvent;
