/*
 * Gives a transfer's direction; None means that another may begin.
 */
namespace OrvoGame.Player.Sync;

public enum SyncMode : byte
{
    None,
    Upload,
    Download,
}
