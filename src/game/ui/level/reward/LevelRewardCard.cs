using OrvoFramework.Game;
using OrvoFramework.Helper;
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
        _picture = FindChild(IsChest ? "RewardBg/RewardImage" : "RewardImage")!;
        UIHelper.ReplaceSprite(_picture.Get<Image>(), false, WorldHelper.GetElementOrNpcIconUri(ShownID));
        this.SetText("CountText", Configure.Home.Multiply + item.Count);
        this.SetText("TitleBg/NameText", WorldHelper.GetElementOrNpcName(ShownID));
        this.SetText("Status/Cost/Text", $"{item.SpendPrice}");
        MiscHelper.PlayBreathe(FindChild("Status/Free")!, 1.07f, 0.6f);
    }

    public int Index { get; }

    public LevelRewardItem Item { get; }

    public bool IsChest => Item.Type == LevelRewardItemType.LevelChest;

    /// <summary>The element or worker that it stands for.</summary>
    public int ShownID => IsChest ? ConfigManager.LevelChest[Item.ID]!.ElementID : Item.ID;

    public void ShowChosen(bool isChosen)
    {
        SetActive("Status/Selected", isChosen);
        SetActive("Status/Free", !isChosen && Item.SpendPrice == 0);
        SetActive("Status/Cost", !isChosen && Item.SpendPrice != 0);
    }

    public void Appear(float delay)
    {
        _picture.LocalScale = Vector3.Zero;
        Tween.On(_picture).Wait(delay).Scale(1, 0.25f, Ease.OutBack);
    }

    public void Cheer()
    {
        MiscHelper.PlayButtonClickActor(_picture);
        SfxManager.PlayParticleSfx(_picture, ResDefine.SfxLevel.EffStarGet1);
    }
}
