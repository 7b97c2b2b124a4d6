namespace SDK.Firebase;

/// <param name="Token">A secret: it stays out of the text form, and so out of the log.</param>
public sealed record FirebaseLoginUser(string UID, string Name, string? PhotoURL, string Token)
{
    public override string ToString() => $"{UID}_{Name}_{PhotoURL}";
}
