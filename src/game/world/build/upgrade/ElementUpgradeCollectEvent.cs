using OrvoFramework.Core.Event;

namespace OrvoGame.World;

/// <summary>Something was handed in for an upgrade.</summary>
public sealed class ElementUpgradeCollectEvent : BaseEvent;
