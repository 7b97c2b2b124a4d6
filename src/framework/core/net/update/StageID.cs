/*
 * Names the stages of an update; Unkown is 0, the value of an unset field.
 */
namespace OrvoFramework.AppUpdate;

public enum StageID
{
    Unkown,
    Idle,
    ShowRetryInfo,
    Error,
    GetResVersion,
    DownloadResInfo,
    CheckResVersion,
    DownloadRes,
    CopyResInfoToDoc,
    Final,
}
