/*
 * Carries no data; DailyTradeInfo sends one shared instance on ticks and count changes.
 */
using OrvoFramework.Core.Event;

namespace OrvoGame.Home;

public sealed class DailyTradeStateChangedEvent : BaseEvent;
