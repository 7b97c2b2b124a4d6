/*
 * Names the outcome of an update by the step that failed; Ok is 0 and so the default.
 */
namespace OrvoFramework.AppUpdate;

public enum ErrorCode
{
    Ok,
    GetResVersionInfoFailed,
    DownloadResInfoFailed,
    GetResPatchInfoListFailed,
    DownloadResFailed,
    CopyResInfoToDocFailed,
}
