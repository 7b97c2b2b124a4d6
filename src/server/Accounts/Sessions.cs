using System.Security.Cryptography;

namespace Tolvan.Server;

/// <summary>Who is logged in, by the cookie that they were given. Only a user's newest login counts.</summary>
internal sealed class Sessions
{
    private const string Prefix = "session=";

    private readonly Dictionary<string, string> _users = [];
    private readonly Dictionary<string, string> _newest = [];

    /// <summary>The value for "Set-Cookie".</summary>
    public string Begin(string user)
    {
        var cookie = Prefix + RandomNumberGenerator.GetHexString(32);
        _users[cookie] = user;
        _newest[user] = cookie;
        return cookie + "; Path=/; HttpOnly";
    }

    /// <summary>Fills in the call's user.</summary>
    public Status Identify(Call call)
    {
        if (call.Header("Cookie").Split("; ").FirstOrDefault(_users.ContainsKey) is not { } cookie)
            return Status.NoLogin;
        var user = _users[cookie];
        if (_newest[user] != cookie)
            return Status.SignedInElsewhere;
        call.User = user;
        return Status.Ok;
    }
}
