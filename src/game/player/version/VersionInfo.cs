using System.Globalization;
using OrvoFramework.Core.Archive;
using OrvoFramework.Core.Log;
using OrvoGame.Helper;

namespace OrvoGame.Player;

/// <summary>When and by which version the save was begun. The defaults are those of a save too old to say so.</summary>
public sealed class VersionInfo : IArchiveInfo
{
    private const int FirstVersion = 1_000_000;
    private static readonly DateTime FirstRelease = new(2020, 8, 29);

    /// <summary>Of the program that made the save.</summary>
    public int VersionCode { get; set; } = FirstVersion;

    /// <summary>Of the program that ran it last.</summary>
    public int CurrentVersionCode { get; set; } = FirstVersion;

    /// <summary>The ticks of the first day's local midnight.</summary>
    public long InstallTime { get; set; } = FirstRelease.Ticks;

    /// <summary>The first day that was given up, because the clock stood before it; or 0.</summary>
    public long FormerInstallTime { get; set; }

    public string FirebaseID { get; private set; } = "";

    /// <summary>The code of the last day that <see cref="GameDay"/> has counted.</summary>
    public long GameDaySec { get; private set; }

    /// <summary>The days on which the game was started, from 0.</summary>
    public int GameDay { get; private set; } = -1;

    public int PreVersionCode { get; set; } = FirstVersion;

    public void RecordInstallInfo()
    {
        RecordCurrentVersion();
        VersionCode = CurrentVersionCode;
        InstallTime = GetCurrentDay().Ticks;
    }

    public void RecordCurrentVersion() => CurrentVersionCode = VersionHelper.VersionCodeToNumber(AppInfo.Version);

    public bool CurrentVersionIsLessThan(string version) =>
        CurrentVersionCode < VersionHelper.VersionCodeToNumber(version);

    public bool CurrentVersionIsGreaterThan(string version) =>
        CurrentVersionCode > VersionHelper.VersionCodeToNumber(version);

    public bool InstallVersionIsLessThan(string version) => VersionCode < VersionHelper.VersionCodeToNumber(version);

    public bool InstallVersionIsGreaterThan(string version) => VersionCode > VersionHelper.VersionCodeToNumber(version);

    /// <summary>A text that is no date of the form yyyyMMdd is neither before nor after.</summary>
    public bool InstallDateIsLessThan(string date) => InstallTime < TicksOf(date);

    public bool InstallDateIsGreaterThan(string date) => InstallTime > TicksOf(date);

    public static DateTime GetCurrentDay() => MiscHelper.GetTimeNow().Date;

    /// <summary>Calendar days since the first one, played or not; 0 also while the clock stands before it.</summary>
    public int GetGameDay() => (int)Math.Max((GetCurrentDay().Ticks - InstallTime) / TimeSpan.TicksPerDay, 0);

    public bool IsFirstDay() => GetGameDay() == 0;

    public void RecordGameDay()
    {
        CheckFirstDay();
        var today = MiscHelper.GetDaySec();
        if (today == GameDaySec)
            return;
        GameDay++;
        GameDaySec = today;
        GameSDKManager.SetUserProperty(Analyzer.GameProperties.GameDay, GameDay.ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>The first id stays for good.</summary>
    public void SetFirebaseID(string id)
    {
        if (IsFirebaseUser())
            return;
        OLogger.OWarning("Record Firebase ID");
        FirebaseID = id;
    }

    public bool IsFirebaseUser() => !string.IsNullOrWhiteSpace(FirebaseID);

    public void Encode(ArchiveEncoder encoder)
    {
        encoder.Write("VersionCode", VersionCode);
        encoder.Write("CurrentVersionCode", CurrentVersionCode);
        encoder.Write("InstallTime", InstallTime);
        encoder.Write("FormerInstallTime", FormerInstallTime);
        encoder.Write("FirebaseID", FirebaseID);
        encoder.Write("GameDaySec", GameDaySec);
        encoder.Write("GameDay", GameDay);
        encoder.Write("PreVersionCode", PreVersionCode);
    }

    public void Decode(ArchiveDecoder decoder)
    {
        VersionCode = decoder.Read("VersionCode", VersionCode);
        CurrentVersionCode = decoder.Read("CurrentVersionCode", CurrentVersionCode);
        InstallTime = decoder.Read("InstallTime", InstallTime);
        FormerInstallTime = decoder.Read("FormerInstallTime", FormerInstallTime);
        FirebaseID = decoder.Read("FirebaseID", FirebaseID);
        GameDaySec = decoder.Read("GameDaySec", GameDaySec);
        GameDay = decoder.Read("GameDay", GameDay);
        PreVersionCode = decoder.Read("PreVersionCode", PreVersionCode);
    }

    /// <summary>
    /// Mends a first day that lies ahead, but not by a clock that has lost its date. One that soon leaps past the old
    /// first day was wrong itself, and brings it back; whoever has come half the way to it keeps the mended one.
    /// </summary>
    public void CheckFirstDay()
    {
        var today = GetCurrentDay();
        if (FormerInstallTime > 0 && today.Ticks >= FormerInstallTime)
            (InstallTime, FormerInstallTime) = (FormerInstallTime, 0);
        else if (FormerInstallTime - today.Ticks <= today.Ticks - InstallTime)
            FormerInstallTime = 0;
        if (today > FirstRelease && InstallTime > today.Ticks)
            (InstallTime, FormerInstallTime) = (today.Ticks, Math.Max(InstallTime, FormerInstallTime));
    }

    private static long? TicksOf(string date) =>
        DateTime.TryParseExact(date, "yyyyMMdd", CultureInfo.InvariantCulture, DateTimeStyles.None, out var day)
            ? day.Ticks
            : null;
}
