/*
 * Steps of a download attempt; their names reach progress handlers as text, so renaming one
 * changes what those receive.
 */
namespace OrvoFramework.AppUpdate;

public enum DownloadState
{
    Wait,
    OpenWriteStream,
    RequestFileSize,
    RequestDownload,
    OpenReadStream,
    Downloading,
    Completed,
    Error,
}
