using OrvoGame.Helper;
using OrvoGame.Level;

namespace OrvoGame.UI.Level;

/// <summary>How long a chest still takes. A locked one shows its whole time on a full bar.</summary>
internal sealed class ChestTimeBar(SceneObject root)
{
    private (LevelChestStatus Status, int Seconds)? _shown;

    public void Show(LevelChestItemInfo chest)
    {
        var now = (chest.Status, Seconds: chest.GetRemainTime());
        if (_shown == now)
            return;
        _shown = now;
        root.SetActive(chest.Status != LevelChestStatus.UnLock);
        root.Get<Slider>()!.Value = chest.Status == LevelChestStatus.Lock ? 1 : chest.GetProgress();
        root.SetText("TimeText", MiscHelper.FormatDate(now.Seconds));
    }
}
