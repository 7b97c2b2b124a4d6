namespace OrvoFramework.AppUpdate;

/// <summary>What the updater tells the player that it is doing.</summary>
public enum StageProgressID
{
    Idle,
    Error,
    GetResVersionBegin,
    GetResVersionEnd,
    DownloadResInfoBegin,
    DownloadResInfoEnd,
    CheckResVersionBegin,
    CheckResVersionEnd,
    DownloadResBegin,
    DownloadResEnd,
    CopyResInfoToDocBegin,
    CopyResInfoToDocEnd,
    Done,
}
