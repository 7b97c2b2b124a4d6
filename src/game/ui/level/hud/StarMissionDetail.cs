/*
 * Runs the one panel that a level's star rows share. A tap on a row calls Show, which remembers
 * the mission, fills the panel and starts the animation that ends in Hide. The skip button is
 * wired once, in the constructor, and acts on the mission remembered last.
 */
using OrvoFramework.Helper;
using OrvoGame.Helper;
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
        // A show that is still running would otherwise call its Hide in the middle of this one.
        Tween.StopAll(_panel);
        _panel.Position = _panel.Position with { Y = row.Position.Y };
        _panel.LocalScale = Vector3.Zero;
        _panel.SetActive(true);
        // The fade to 1 undoes the fade-out of the show before. The steps add up to 0.2 + 0.1 +
        // 1.8 + 0.2 = 2.3 seconds until Hide.
        Tween.On(_panel).Fade(1, 0)
            .Scale(new Vector3(1.2f, 1.2f, 1), 0.2f).Scale(1, 0.1f).Wait(1.8f).Fade(0, 0.2f).Call(Hide);
    }

    private void Hide() => _panel.SetActive(false);

    private void Fill(MissionInfo mission)
    {
        UIHelper.SetActive(_panel, "Done", mission.IsDone());
        UIHelper.SetActive(_panel, "InProgress", !mission.IsDone());
        _panel.ShowIcon("Done/RewardImage", mission.Reward);
        _panel.ShowIcon("InProgress/Bottom/Reward/RewardImage", mission.Reward);
        _panel.SetSprite("InProgress/Icon", WorldHelper.FormatIconMissionUri(mission.Res));
        _panel.SetText("InProgress/DesText", Lang.Get(mission.Desc));
        _panel.SetText("InProgress/NumText", mission.FormatProgress());
        _panel.SetBar("InProgress/Progress", mission.Progress);
        UIHelper.SetActive(_panel, Skip, mission.Cost > 0);
        _panel.SetGemPrice(Skip + "/SkipButton/PriceText", mission.Cost);
    }

    private void OnBtnSkipClick()
    {
        // The panel isn't refilled while it is open, so the mission may be done by now; then it
        // just closes and no skip is tried.
        if (_mission is not { } mission || mission.IsDone() || MissionWidgets.Skip(mission))
            Hide();
    }
}
