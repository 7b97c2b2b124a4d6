namespace OrvoGame.Player.Notification;

/// <summary>One reminder to come back.</summary>
/// <param name="Group">With the key, what a tap on it is reported as.</param>
/// <param name="TitleID">Of its title; that of its text is 100 higher.</param>
/// <param name="FireTime">Seconds since 1970, UTC.</param>
/// <param name="Interval">Zero shows it once.</param>
public sealed record Notification(int ID, int Group, int Key, int TitleID, long FireTime, TimeSpan Interval = default)
{
    public string GroupName => $"group_{Group}_{Key}";

    public int BodyID => TitleID + 100;
}
