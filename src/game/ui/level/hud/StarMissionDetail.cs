using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.DataHandler;
using OrvoGame.Helper;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.World.Mission;

namespace OrvoGame.UI.Level;

/// <summary>What a star asks for and gives, shown beside it for a moment, with the offer to have it for gems.</summary>
internal sealed class StarMissionDetail
{
    private const string Skip = "InProgress/Bottom/Skip";

    private readonly SceneObject _panel;
    private MissionInfo? _mission;

    public StarMissionDetail(SceneObject panel)
    {
        _panel = panel;
        panel.Find(Skip + "/SkipButton").AddButton(OnBtnSkipClick);
    }

    public void Show(MissionInfo mission, SceneObject row)
    {
        _mission = mission;
        Fill(mission);
        Tween.StopAll(_panel);
        _panel.Position = _panel.Position with { Y = row.Position.Y };
        _panel.LocalScale = Vector3.Zero;
        _panel.SetActive(true);
        Tween.On(_panel).Fade(1, 0)
            .Scale(new Vector3(1.2f, 1.2f, 1), 0.2f).Scale(1, 0.1f).Wait(1.8f).Fade(0, 0.2f).Call(Hide);
    }

    private void Hide() => _panel.SetActive(false);

    private void Fill(MissionInfo mission)
    {
        UIHelper.SetActive(_panel, "Done", mission.IsDone());
        UIHelper.SetActive(_panel, "InProgress", !mission.IsDone());
        var reward = WorldHelper.GetElementOrNpcIconUri(mission.Reward);
        ShowPicture("Done/RewardImage", reward);
        ShowPicture("InProgress/Bottom/Reward/RewardImage", reward);
        ShowPicture("InProgress/Icon", WorldHelper.FormatIconMissionUri(mission.Res));
        _panel.SetText("InProgress/DesText", Lang.Get(mission.Desc));
        _panel.SetText("InProgress/NumText", mission.FormatProgress());
        UIHelper.GetComponent<Slider>(_panel, "InProgress/Progress")!.Value = mission.Progress;
        UIHelper.SetActive(_panel, Skip, mission.Cost > 0);
        _panel.SetText(Skip + "/SkipButton/PriceText", $"{mission.Cost}");
    }

    private void ShowPicture(string path, AssetUri? uri) =>
        UIHelper.ReplaceSprite(UIHelper.GetComponent<Image>(_panel, path), false, uri);

    private void OnBtnSkipClick()
    {
        if (_mission is { } mission && !mission.IsDone())
        {
            var canPay = PlayerManager.CheckCurrencyEnough(CurrencyType.Gem, mission.Cost);
            Analyzer.DlgMission.ClickSkip(
                mission.ID, mission.CollectCurCount, mission.CollectMaxCount, mission.Cost, canPay);
            if (!MissionDataHandler.SkipMission(mission.Index))
            {
                MiscHelper.ShowCurrencyNotEnoughToast(CurrencyType.Gem);
                return;
            }
        }
        Hide();
    }
}
