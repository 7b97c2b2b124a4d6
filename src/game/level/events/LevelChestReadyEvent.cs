using OrvoFramework.Core.Event;

namespace OrvoGame.Level;

/// <summary>A chest has opened by waiting.</summary>
public sealed class LevelChestReadyEvent : BaseEvent;
