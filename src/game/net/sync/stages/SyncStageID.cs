/*
 * Numbers the steps: uploads run from 11 to 15, downloads 21 to 22.
 */
namespace OrvoGame.Player.Sync.Stages;

internal enum SyncStageID : byte
{
    Error = 0,
    Final = 2,
    ZipFile = 11,
    ZipFileMD5,
    GetUploadUrl,
    UploadFile,
    OverrideServer,
    DownloadFile = 21,
    UnZipFile,
}
