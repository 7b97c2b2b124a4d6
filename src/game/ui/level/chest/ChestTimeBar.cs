using OrvoGame.Level;

namespace OrvoGame.UI.Level;

/// <summary>How long a chest still takes. A locked one shows its whole time on a full bar.</summary>
internal sealed class ChestTimeBar(SceneObject root)
{
    private readonly CountdownLabel _time = new(root, "TimeText");

    public void Show(LevelChestItemInfo chest)
    {
        root.SetActive(chest.Status != LevelChestStatus.UnLock);
        root.Get<Slider>()!.Value = chest.Status == LevelChestStatus.Lock ? 1 : chest.GetProgress();
        _time.Show(chest.GetRemainTime());
    }
}
