using OrvoFramework.Core.Event;

namespace OrvoGame.Player.IAP;

/// <summary>The gem store has other things to offer now.</summary>
public sealed class IAPRefreshUIEvent : BaseEvent;
