using Http.Data;

namespace OrvoGame.Player.Sync.Transmit;

/// <summary>What the steps of one transfer hand on to each other.</summary>
internal sealed class SyncTransmitData
{
    public string MD5 { get; set; } = "";

    public SyncUploadData UploadData { get; set; } = new();

    public string DownloadUrl { get; set; } = "";

    /// <summary>Of the save that is on its way.</summary>
    public SyncData Summary { get; set; } = new();
}
