/*
 * Carries no data; sent when the day's tasks are replaced or filled up.
 */
using OrvoFramework.Core.Event;

namespace OrvoGame.Home;

public sealed class DailyTaskStateChangedEvent : BaseEvent;
