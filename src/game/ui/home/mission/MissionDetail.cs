/*
 * Opens a panel beside a mission slot with the mission's text, progress and reward, a way to its
 * goal and a button to skip it at a price. _slot is both the slot shown and the sign that the
 * panel is open. Two global touch handlers are attached just as long as it is set, and Show and
 * Close must keep the two in step. Refresh fills the panel again when the shown slot changes.
 */
using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.World;
using OrvoGame.World.Mission;

namespace OrvoGame.UI.Home.Mission;

/// <summary>Tells a mission in words beside its plate, until the map is touched.</summary>
internal sealed class MissionDetail : WidgetRoot
{
    private const string Skip = "Content/Bottom/Skip";
    private const float FadeTime = 0.15f;

    private readonly SceneObject _content;
    private MissionSlot? _slot;

    public MissionDetail(SceneObject root)
    {
        UITransform = root;
        _content = FindChild("Content")!;
        SetActive(false);
        this.AddButton($"{Skip}/SkipButton", OnSkipClick);
        this.AddButton("Content/Target", OnFindClick);
    }

    public bool IsOpen => _slot is not null;

    public void Show(MissionSlot slot)
    {
        if (slot.Mission is not { } mission)
            return;
        // Going straight from one slot to another keeps the handlers. Adding them twice would
        // leave one behind, as Close takes each off only once.
        if (_slot is null)
        {
            TouchSystem.Instance.GlobalPointerDown += OnMapTouched;
            TouchSystem.Instance.GlobalClick += OnMapTouched;
        }
        _slot = slot;
        SetActive(true);
        Fill(mission);
        _content.Position = _content.Position with { Y = slot.UITransform.Position.Y };
        // A fade still running from Close would end by hiding the panel that has just been opened.
        Tween.StopAll(_content);
        _content.LocalScale = Vector3.Zero;
        Tween.On(_content).Fade(1, FadeTime);
        // Grows a little past full size, to 1.05 in 0.2 seconds, and settles at 1 in another 0.1.
        Tween.On(_content).Scale(1.05f, 0.2f, Ease.OutCubic).Scale(1, 0.1f);
        Analyzer.DlgMission.Show(mission);
    }

    public void Refresh(MissionSlot changed)
    {
        if (changed == _slot && changed.Mission is { } mission)
            Fill(mission);
    }

    public void Close()
    {
        if (_slot is null)
            return;
        // Cleared at once, so IsOpen is already false while the panel fades for 0.15 seconds.
        _slot = null;
        TouchSystem.Instance.GlobalPointerDown -= OnMapTouched;
        TouchSystem.Instance.GlobalClick -= OnMapTouched;
        Tween.StopAll(_content);
        Tween.On(_content).Fade(0, FadeTime).Call(() => SetActive(false));
    }

    private void Fill(MissionInfo mission)
    {
        this.SetText("Content/DescText", Lang.Get(mission.Desc));
        this.SetText("Content/ProgressText", mission.FormatProgress());
        this.SetBar("Content/Progress", mission.Progress);
        this.SetSprite("Content/Target/IconImage", WorldHelper.FormatIconMissionUri(mission.Res));
        SetActive("Content/Target/FindImage", mission.GuideArray is not null);
        this.ShowIcon("Content/Bottom/Reward/RewardImage", mission.Reward);
        SetActive(Skip, mission.Cost > 0 && !mission.IsDone());
        UITransform.SetGemPrice($"{Skip}/SkipButton/PriceText", mission.Cost);
    }

    private void OnMapTouched(EventSystemData data)
    {
        // Reported before Close, which clears the slot that the ID comes from.
        Analyzer.DlgMission.ClickClose(_slot?.Mission?.ID ?? 0);
        Close();
    }

    private void OnSkipClick()
    {
        // The mission is checked again at the press, since it may have been finished while the
        // panel was open. The panel stays if Skip returns false.
        if (_slot?.Mission is { } mission && !mission.IsDone() && MissionWidgets.Skip(mission))
            Close();
    }

    private void OnFindClick()
    {
        if (_slot?.Mission is not { GuideArray: not null } mission)
            return;
        // The jump runs while the arguments are worked out, so it comes before the report, which
        // carries its result.
        Analyzer.DlgMission.ClickTip(mission, MissionGuideHelper.JumpToAny(mission, "mission"));
    }
}
