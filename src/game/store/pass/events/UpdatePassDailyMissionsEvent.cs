/*
 * A bare signal with no data, so a listener has to look up the missions itself.
 */
using OrvoFramework.Core.Event;

namespace OrvoGame.Player.Pass;

public sealed class UpdatePassDailyMissionsEvent : BaseEvent;
