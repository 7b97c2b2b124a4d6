/*
 * Shows a title, a button text and a cell for each reward, and grants nothing itself, as its
 * buttons just go back.
 */
using OrvoFramework.Game;
using OrvoFramework.Helper;
using Resource;

namespace OrvoGame.UI;

/// <summary>Lists rewards that others deliver. Takes the ids of title and button, of things, and counts.</summary>
public sealed class RewardConfirmUI() : DialogUI(UIDepthMode.Top, 0)
{
    private SceneObject? _content;

    protected override void OnOpen(object?[] paramsList)
    {
        this.SetText("Dialog/Name/NameText", Lang.Get((int)paramsList[0]!));
        this.SetText("Dialog/Button/Text", Lang.Get((int)paramsList[1]!));
        _content = FindChild("Dialog/Rewards/ViewPort/Content");
        // Zip pairs by position and stops at the shorter array: two ids with one count give one
        // cell.
        foreach (var (id, count) in ((int[])paramsList[2]!).Zip((int[])paramsList[3]!))
            _content.AddCell(ResDefine.UiCommonReward.RewardItem).ShowReward(id, count, "Image", "CountText");
        this.AddButton("Dialog/Button", OnBack);
        this.AddButton("Dialog/CloseButton", OnBack);
    }

    protected override void OnPlayCloseAnimation(Action callback) => base.OnPlayCloseAnimation(() =>
    {
        // Waits for the base animation, so that the cells stay visible while the dialog closes.
        UIHelper.RemoveAllChildren(_content, false);
        callback();
    });
}
