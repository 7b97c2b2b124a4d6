/*
 * Carries no data, so its type alone tells listeners what happened.
 */
using OrvoFramework.Core.Event;

namespace OrvoGame.Level;

public sealed class ChallengeLevelTimeElapse70PercentEvent : BaseEvent;
