namespace Tolvan.Server;

/// <summary>The code in an answer's envelope.</summary>
internal enum Status
{
    Ok = 0,
    BadRequest = 400,
    NoLogin = 401,
    Forbidden = 403,
    NotFound = 404,
    AlreadyDone = 409,
    Failed = 500,
    SignedInElsewhere = 3000,
}
