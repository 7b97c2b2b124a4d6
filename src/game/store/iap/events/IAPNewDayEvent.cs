/*
 * A signal without data: its type is the whole message.
 */
using OrvoFramework.Core.Event;

namespace OrvoGame.Player.IAP;

public sealed class IAPNewDayEvent : BaseEvent;
