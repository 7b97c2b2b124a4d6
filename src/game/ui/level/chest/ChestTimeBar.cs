using OrvoGame.Level;

namespace OrvoGame.UI.Level;

internal static class ChestTimeBar
{
    /// <summary>How long a chest still takes. A locked one shows its whole time on a full bar.</summary>
    public static void Show(SceneObject bar, LevelChestItemInfo chest)
    {
        bar.SetActive(chest.Status != LevelChestStatus.UnLock);
        bar.Get<Slider>()!.Value = chest.Status == LevelChestStatus.Lock ? 1 : chest.GetProgress();
        bar.SetCountdown("TimeText", chest.GetRemainTime());
    }
}
