using Http.Data;
using OrvoFramework.Core.Event;

namespace OrvoGame.Player;

/// <summary>An attempt to log in has ended.</summary>
public sealed class LoginEvent(UserData? userData) : BaseEvent
{
    /// <summary>None after a failure.</summary>
    public UserData? UserData => userData;
}
