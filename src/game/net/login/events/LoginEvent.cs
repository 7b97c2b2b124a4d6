using OrvoFramework.Core.Event;

namespace OrvoGame.Player;

// LATER game server: UserData, the server's user, or null after a failed attempt
public sealed class LoginEvent : BaseEvent;
