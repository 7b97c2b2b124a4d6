/*
 * Signals by its type alone; listeners must look up any details.
 */
using OrvoFramework.Core.Event;

namespace OrvoGame.Player.Activity;

public sealed class ActivityShopBuyEvent : BaseEvent;
