/*
 * Sent by ActivityLife once its new Status and Data are set.
 */
using OrvoFramework.Core.Event;

namespace OrvoGame.Player.Activity;

public sealed class ActivityStateChangedEvent : BaseEvent;
