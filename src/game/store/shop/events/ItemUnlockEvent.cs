/*
 * A bare signal with no data, so a listener has to read the unlock state itself.
 */
using OrvoFramework.Core.Event;

namespace OrvoGame.Player.Shop;

public sealed class ItemUnlockEvent : BaseEvent;
