/*
 * Carries no data, so listeners learn only that it was sent.
 */
using OrvoFramework.Core.Event;

namespace OrvoGame.Level;

public sealed class CollectLevelChestEvent : BaseEvent;
