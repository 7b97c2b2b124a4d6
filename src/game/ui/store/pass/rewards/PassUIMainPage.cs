/*
 * Lists the levels and the repeating reward in a loop view and scrolls it. Enter builds or
 * refreshes the rows, then ScrollViewTo sets a target that Tick moves to within SCROLL_DURATION.
 * Once that is over, Tick keeps the jump button on the next node tier further down, and a tap on
 * it starts another scroll. The columns of the loop view and _lead belong together: LevelAt uses
 * both to turn a cell's index into a level, so a change between one column and several needs
 * Build.
 */
using OrvoFramework.Extend;
using OrvoFramework.Game;
using OrvoFramework.Helper;
using Resource;

namespace OrvoGame.UI.Pass;

/// <summary>
/// A row for each level and one for the reward that repeats, and a button to the next level of note. In a wide window
/// a second column goes on where the first one leaves the view.
/// </summary>
internal sealed class PassUIMainPage : PassUIPage
{
    private const float SCROLL_DURATION = 0.2f;
    private const string Open = "Open";

    private readonly OrvoVerticalLoopView _loopView;
    private readonly RowList<PassRewardItem> _rows;
    private readonly SceneObject _navButton;
    private readonly ClipPlayer _navButtonAnim;
    private int _lead;
    private int _halfCountPerView;
    private float _preViewPos;
    private float _tarViewPos;
    private float _time;
    private int _displayedNodeIndex = -1;

    public PassUIMainPage(SceneObject root)
        : base(root)
    {
        var list = root.Find("Content/RewardArea/LoopViewV")!;
        _loopView = list.Get<OrvoVerticalLoopView>()!;
        _rows = new(list, ResDefine.UiPass.PassRewardItem, static row => new(row), (row, i) => row.Show(LevelAt(i)));
        _navButton = root.Find("Content/NavButton")!;
        _navButtonAnim = _navButton.Parent!.Get<ClipPlayer>()!;
        UIHelper.AddClickEvent(_navButton, JumpToNode, Configure.Audio.ClickUri);
        SfxManager.PlayParticleSfx(_navButton.Find("Image"), ResDefine.SfxPass.EffPassMilestone, isLoop: true);
    }

    private float Pitch => _loopView.ItemSize.Y + _loopView.ItemSpace;

    private int LineCount => _loopView.TotalCount / _loopView.Columns;

    public override void Enter()
    {
        base.Enter();
        if (_loopView.TotalCount == 0 || _loopView.Columns != _loopView.CountColumns())
            Build();
        else
            Refresh();
        // Half the rows in view, rounded up: a viewport of 900 and a pitch of 150 give (6 + 1) / 2
        // = 3. ScrollViewTo below needs it.
        _halfCountPerView = ((int)MathF.Round(_loopView.Viewport!.Size.Y / Pitch) + 1) / 2;
        _displayedNodeIndex = -1;
        ScrollViewTo(Math.Min(Pass.Levels.GetCurrentLevel(), Pass.Rewards.GetCanClaimMinLevel()));
        Analyzer.DlgBattlePass.ShowReward(
            Pass.GetPassID(), Pass.HasTicket(), Pass.IsSupper(), Pass.Levels.GetCurrentLevel() + 1, Pass.GetPoint(),
            Pass.GetRemainSeconds(), RedDotCount());
    }

    public override void Refresh() => _rows.Refresh();

    public override int RedDotCount() => Pass.Rewards.CanClaimRewardCount();

    public override void Tick(float deltaTime)
    {
        if (_lead > 0 != _loopView.Columns > 1)
            Build();
        if (_time >= SCROLL_DURATION)
        {
            UpdateNavButton();
            return;
        }
        _time += deltaTime;
        var position = float.Lerp(_preViewPos, _tarViewPos, Math.Min(_time / SCROLL_DURATION, 1));
        _loopView.SetContentAnchoredPosition(new Vector2(0, position));
    }

    private static int FindNodeAfter(int level)
    {
        // Tiers count from one, levels from zero: with tiers 10 and 20, level 9 gives 19. The
        // first hit is the nearest as long as the tiers ascend.
        foreach (var node in Pass.Levels.GetNodeTiers())
            if (node - 1 > level)
                return node - 1;
        return -1;
    }

    /// <summary>
    /// With two columns and a lead of 6, cells 0, 1, 2 and 3 show levels 0, 6, 1 and 7. With one
    /// column the lead is 0, and cell and level are the same.
    /// </summary>
    private int LevelAt(int index) => index / _loopView.Columns + index % _loopView.Columns * _lead;

    private void Build()
    {
        var columns = _loopView.CountColumns();
        _lead = columns > 1 ? (int)MathF.Round(_loopView.Object.Rect!.Size.Y / Pitch) : 0;
        // The lead must be set by now, as the rows are drawn through LevelAt. With 30 levels, a
        // lead of 6 and two columns this makes 50 cells, the last one showing index 30, the
        // repeating reward.
        _rows.Show((Pass.Levels.GetMaxLevelCount() + 1 - _lead) * columns);
    }

    /// <summary>Near its end the list goes all the way, so that the last row isn't cut off.</summary>
    private void ScrollViewTo(int index)
    {
        _loopView.StopMotion();
        var end = Math.Max(Pitch * LineCount - _loopView.Viewport!.Size.Y, 0);
        _preViewPos = _loopView.ContentPosition.Y;
        // With a pitch of 150, a half of 3 and an end of 3750, index 10 goes to 1052, index 1 to
        // -298 and so to 0, and index 29 to 3902 and so to 3750.
        var place = Pitch * (index - _halfCountPerView) + 2;
        _tarViewPos = end - place < Pitch / 2 ? end : Math.Max(place, 0);
        _time = 0;
    }

    private void UpdateNavButton()
    {
        // At position 1052 this gives 7 + 3 = 10, the row that was scrolled to.
        var focused = Math.Max((int)MathF.Floor(_loopView.ContentPosition.Y / Pitch) + _halfCountPerView, 0);
        if (focused + _halfCountPerView + 1 >= LineCount)
        {
            _navButtonAnim.Set(Open, false);
            // While this is -1, JumpToNode ignores taps, and the next node found is shown anew.
            _displayedNodeIndex = -1;
        }
        else if (FindNodeAfter(focused + _lead) is >= 0 and var node && node != _displayedNodeIndex)
            ShowNode(node);
    }

    private void ShowNode(int level)
    {
        _displayedNodeIndex = level;
        if (Pass.Rewards.GetPassRewards(level) is [var reward, ..])
        {
            _navButton.SetSprite("Image", reward.GetIcon());
            _navButton.SetText("Text", reward.GetName());
        }
        _navButton.SetText("Node/Text", $"{level + 1}");
        if (_navButtonAnim.IsSet(Open))
            _navButtonAnim.Trigger("ReOpen");
        else
            _navButtonAnim.Set(Open, true);
        Analyzer.DlgBattlePass.ShowJump(Pass.GetPassID(), level + 1);
    }

    private void JumpToNode()
    {
        if (_displayedNodeIndex < 0)
            return;
        ScrollViewTo(_displayedNodeIndex);
        Analyzer.DlgBattlePass.ClickJump(Pass.GetPassID(), _displayedNodeIndex + 1);
    }
}
