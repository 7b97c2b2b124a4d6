/*
 * Lists the things just won and lets long lists be turned by page. OnOpen takes two arrays, ids
 * and counts; the ids become cells, while the counts go only to the report. Turn moves the scroll
 * view by one viewport width for each tap on an arrow.
 */
using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.Player;
using Resource;

namespace OrvoGame.UI.Activity;

/// <summary>The gifts that points have just won. They are in the camp already.</summary>
public sealed class ActivityRewardDialog() : DialogUI(UIDepthMode.Top, 20)
{
    private const float TurnTime = 0.3f;

    protected override void OnOpen(object?[] paramsList)
    {
        var (ids, counts) = ((int[])paramsList[0]!, (int[])paramsList[1]!);
        var content = FindChild("Dialog/Rewards/ViewPort/Content")!;
        foreach (var id in ids)
        {
            var cell = content.AddCell(ResDefine.UiActivity.ActivityRewardItem);
            cell.ShowIcon("Icon", id);
            // Things without a level (0 or less) show their name in the same place.
            var level = WorldHelper.GetElementOrNpcLevel(id);
            cell.SetText("Level", level > 0 ? RewardCell.FormatLevel(level) : WorldHelper.GetElementOrNpcName(id));
        }

        var isLong = this.RewindRow("Dialog/Rewards");
        SetActive("Dialog/Desc/Left", isLong);
        SetActive("Dialog/Desc/Right", isLong);
        this.AddButton("Dialog/Desc/Left", () => Turn(-1));
        this.AddButton("Dialog/Desc/Right", () => Turn(1));
        this.AddButton("Dialog/Button", OnBack);
        this.AddButton("Dialog/CloseButton", OnBack);
        AudioManager.PlaySound(Configure.Audio.Home.DailyTradeRewardUri);
        // The index is read when the dialog opens and stands one past the tier reported: 3 is
        // reported as 2.
        Analyzer.EventDlgCollectionShow.Show(PlayerManager.ActivitySys.Info.CollectTierIndex - 1, ids, counts);
    }

    protected override void OnClose() => Analyzer.EventDlgCollectionShow.ClickClose();

    private void Turn(int pages)
    {
        var view = GetComponent<ScrollView>("Dialog/Rewards")!;
        // A normalised position spans only the hidden width, so with a viewport of 300 and content
        // of 900 a page is 300 / 600 = 0.5.
        var page = view.Viewport!.Size.X / (view.Content!.Size.X - view.Viewport.Size.X);
        view.StopMotion();
        // An earlier turn must end first, or two tweens would write the position together. The new
        // one starts from wherever the view stands.
        Tween.StopAll(view.Object);
        Tween.On(view.Object).Value(
            () => view.NormalisedPosition.X, x => view.NormalisedPosition = new Vector2(x, 0),
            Math.Clamp(view.NormalisedPosition.X + pages * page, 0, 1), TurnTime, Ease.OutCubic);
    }
}
