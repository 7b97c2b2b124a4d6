/*
 * Shows one LevelRewardItem and switches its status marks. The card doesn't store whether it is
 * chosen: LevelRewardUI keeps that and tells it through ShowChosen, while Appear and Cheer animate
 * the picture.
 */
using OrvoFramework.Game;
using OrvoGame.Config;
using OrvoGame.Helper;
using OrvoGame.Level;
using Resource;

namespace OrvoGame.UI.Level;

/// <summary>One reward on offer, with its price tag or its tick.</summary>
internal sealed class LevelRewardCard : WidgetRoot
{
    private readonly SceneObject _picture;

    /// <param name="index">Its place in the offer.</param>
    public LevelRewardCard(SceneObject root, int index, LevelRewardItem item)
    {
        (UITransform, Index, Item) = (root, index, item);
        // IsChest and FindChild read what the assignment above has set, so that has to come first.
        var picture = IsChest ? "RewardBg/RewardImage" : "RewardImage";
        _picture = FindChild(picture)!;
        root.ShowReward(ShownID, item.Count, picture, "CountText", "TitleBg/NameText");
        this.SetText("Status/Cost/Text", $"{item.SpendPrice}");
        MiscHelper.PlayBreathe(FindChild("Status/Free")!, 1.07f, 0.6f);
    }

    /// <summary>
    /// LevelRewardUI finds the item and its choice by this number.
    /// </summary>
    public int Index { get; }

    public LevelRewardItem Item { get; }

    public bool IsChest => Item.Type == LevelRewardItemType.LevelChest;

    /// <summary>The element or worker that it stands for.</summary>
    public int ShownID => IsChest ? ConfigManager.LevelChest[Item.ID]!.ElementID : Item.ID;

    public void ShowChosen(bool isChosen)
    {
        // Just one of the three marks shows: the tick if chosen, otherwise Free at price 0 and
        // Cost at any other.
        SetActive("Status/Selected", isChosen);
        SetActive("Status/Free", !isChosen && Item.SpendPrice == 0);
        SetActive("Status/Cost", !isChosen && Item.SpendPrice != 0);
    }

    public void Appear(float delay) => _picture.PopIn(seconds: 0.25f, delay: delay);

    public void Cheer()
    {
        MiscHelper.PlayButtonClickActor(_picture);
        SfxManager.PlayParticleSfx(_picture, ResDefine.SfxLevel.EffStarGet1);
    }
}
