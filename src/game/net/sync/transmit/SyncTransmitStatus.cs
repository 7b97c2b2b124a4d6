/*
 * Holds one error code, text and progress value, which the steps overwrite as they go. Begin and
 * each working step reset all three, but the end of a transfer doesn't, so its outcome stays
 * readable until the next one starts.
 */
using OrvoFramework.Core.Log;

namespace OrvoGame.Player.Sync.Transmit;

/// <summary>How the running step of a transfer stands, or how the last one ended.</summary>
public sealed class SyncTransmitStatus
{
    public SyncErrorCode ErrorCode { get; private set; }

    public string ContentInfo { get; private set; } = "";

    public float ProgressValue { get; private set; }

    public void Reset() => (ErrorCode, ContentInfo, ProgressValue) = (SyncErrorCode.Ok, "", 0);

    public void SetError(SyncErrorCode errorCode, string contentInfo)
    {
        ErrorCode = errorCode;
        SetContentInfo(contentInfo);
    }

    /// <summary>
    /// Leaves text and progress as they are.
    /// </summary>
    public void ClearError() => ErrorCode = SyncErrorCode.Ok;

    public void SetContentInfo(string contentInfo)
    {
        ContentInfo = contentInfo;
        OLogger.OWarning("Sync - " + contentInfo);
    }

    public void SetProgressValue(float value) => ProgressValue = Math.Clamp(value, 0, 1);
}
