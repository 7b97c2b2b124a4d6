using OrvoFramework.Core.Event;

namespace OrvoGame.Player.Shop;

/// <summary>The daily offers have new records.</summary>
public sealed class ShopTradeRedrawnEvent : BaseEvent;
