using OrvoFramework.Core;

namespace OrvoGame.Player.Activity;

public sealed class ActivityShopBuyEvent : BaseEvent;
