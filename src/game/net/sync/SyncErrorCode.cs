namespace OrvoGame.Player.Sync;

/// <summary>The step at which a transfer failed.</summary>
public enum SyncErrorCode : byte
{
    Ok,
    ZipFile,
    ZipFileMD5,
    GetUploadUrl,
    UploadFile,
    OverrideServer,
    DownloadFile,
    UnZipFile,
}
