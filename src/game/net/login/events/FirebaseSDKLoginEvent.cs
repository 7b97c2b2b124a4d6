using OrvoFramework.Core.Event;

namespace OrvoGame.Player;

/// <summary>The player has signed in to an account in the dialog.</summary>
public sealed class FirebaseSDKLoginEvent : BaseEvent;
