using OrvoFramework.Helper;
using OrvoGame.Player;

namespace OrvoGame.UI.Pass;

/// <summary>A row of the list: a level, or behind the last one the reward that repeats.</summary>
internal sealed class PassRewardItem(SceneObject root)
{
    private readonly PassRewardItemNormal _normal = new(root.Find("Normal")!);
    private readonly PassRewardItemLoop _loop = new(root.Find("Loop")!);

    public void Show(int level)
    {
        var isLoop = level >= PlayerManager.PassSys.Levels.GetMaxLevelCount();
        root.Name = $"PassReward_{level}";
        UIHelper.SetActive(root, "Normal", !isLoop);
        UIHelper.SetActive(root, "Loop", isLoop);
        if (isLoop)
            _loop.Refresh();
        else
            _normal.Show(level);
    }
}
