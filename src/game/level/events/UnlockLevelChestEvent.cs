using OrvoFramework.Core.Event;

namespace OrvoGame.Level;

/// <summary>A chest's timer was started.</summary>
public sealed class UnlockLevelChestEvent : BaseEvent;
