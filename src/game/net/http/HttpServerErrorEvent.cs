using OrvoFramework.Core.Event;

namespace OrvoGame.Http;

/// <summary>The server has refused a request.</summary>
public sealed class HttpServerErrorEvent(int code, string msg, bool concernsLogin) : BaseEvent
{
    public const int NotLoggedIn = 401;
    public const int ForcedOffline = 3000;

    public int Code => code;

    public string Message => msg;

    /// <summary>False when the request was made before the present login, or after a logout.</summary>
    public bool ConcernsLogin => concernsLogin;
}
