using OrvoFramework.Core.Event;

namespace OrvoGame.Player.Shop;

/// <summary>A building came or went, and the next of its kind has another price.</summary>
public sealed class ShopPriceChangedEvent : BaseEvent;
