/*
 * Shows three tabs: the ranks around the player, the top ranks and the reward tiers. Each tab has
 * a slot in _fill for the action that builds its list; the tiers' action is set on opening, the
 * others when the board arrives. Select switches tabs, and FillShownList then runs the waiting
 * action once. The score is synced before the board is requested, and ShowBoard takes the answer,
 * or null on failure.
 */
using Http.Data;
using OrvoFramework.Game;
using OrvoGame.Config.Activity;
using OrvoGame.Player;
using OrvoGame.Player.Activity;
using OrvoGame.World;
using Resource;

namespace OrvoGame.UI.Activity;

/// <summary>The ranks around the player, the best, and what each rank wins.</summary>
public sealed class ActivityLeaderBoardUI() : DialogUI(UIDepthMode.Top, 1)
{
    /// <summary>
    /// The order is fixed: ShowBoard fills slots 0 and 1, and the last entry is taken to be the
    /// tiers. Each name is also part of the paths to the tab and its list.
    /// </summary>
    private static readonly (string Name, Action<int> Report)[] Tabs =
    [
        ("MyRank", Analyzer.EventDlgRank.ShowOwn),
        ("TopRank", Analyzer.EventDlgRank.ShowTop),
        ("RewardTier", Analyzer.EventDlgRank.ShowTier),
    ];

    /// <summary>
    /// Null means that the rows are not known yet or have been built already.
    /// </summary>
    private readonly Action?[] _fill = new Action?[Tabs.Length];
    private int _tab;
    private ParticleSfx? _loadingEffect;

    private bool ShowsTiers => _tab == Tabs.Length - 1;

    public override void OnBack()
    {
        Analyzer.EventDlgRank.ClickClose();
        base.OnBack();
    }

    protected override void OnOpen(object?[] paramsList)
    {
        var (id, activities) = ((int)paramsList[0]!, PlayerManager.ActivitySys);
        // Each pass has its own i, so each tab's handler keeps its own index.
        foreach (var (i, tab) in Tabs.Index())
            this.AddTab($"Dialog/Title/{tab.Name}", () => Select(i));
        this.AddButton("Dialog/CloseButton", OnBack);

        var tiers = activities.GetRankTiers(id);
        // Tiers come from the config and not from the board, so this tab works while the board
        // loads or after it fails.
        _fill[^1] = () => FillTiers(List(Tabs.Length - 1), tiers);
        _loadingEffect = SfxManager.PlayParticleSfx(
            FindChild("Dialog/Status/Loading"), ResDefine.SfxCommon.EffLoading, isLoop: true);
        // Shows the player's tab at once; its list stays empty until ShowBoard supplies the ranks.
        Select(0);
        // One after the other, or the board might not know the score yet.
        activities.Island.SyncScore(id, () =>
            ActivityHelper.GetActivityLeaderBoard(id, GetActivityBoard.Type.All, ShowBoard, _ => ShowBoard(null)));
    }

    private SceneObject List(int tab) => FindChild($"Dialog/{Tabs[tab].Name}List")!;

    private void ShowBoard(ActivityBoardData? board)
    {
        // The answer may come after the window was closed, when its objects must no longer be
        // touched.
        if (IsClosed)
            return;
        SfxManager.StopSfx(_loadingEffect);
        SetActive("Dialog/Status/Failed", board is null);
        // An empty or missing list leaves its slot null, so that tab has no rows while the other
        // can still fill.
        if (board?.My is { LeaderBoard: { Count: > 0 } around } mine)
        {
            _fill[0] = () => FillRanks(List(0), around, mine.Pos);
            // Pos counts from 0 and the report from 1, so 0 is sent as 1.
            Analyzer.EventDlgRank.ShowRank(mine.Pos + 1);
        }

        if (board?.Top?.LeaderBoard is { Count: > 0 } best)
            _fill[1] = () => FillRanks(List(1), best, 0);
        // The shown tab was selected before its data came, so it is filled now; the hidden one
        // waits for Select.
        FillShownList();
    }

    private static void FillRanks(SceneObject list, List<ActivityBoardItem> ranks, int own) =>
        new RowList<ActivityRankItem>(
                list, ResDefine.UiActivity.ActivityRankItem,
                static row => new(row), (row, i) => row.UpdateData(ranks[i]))
            .Show(ranks.Count, own, below: Configure.Activity.RANK_OFFSET);

    private static void FillTiers(SceneObject list, List<ActivityRankRewardCfgLine> tiers) =>
        new RowList<ActivityRankRewardTierItem>(
                list, ResDefine.UiActivity.ActivityRankRewardTierItem,
                static row => new(row), (row, i) => row.UpdateData(i + 1, tiers[i]))
            .Show(tiers.Count);

    private void Select(int index)
    {
        // Set first, because ShowsTiers and FillShownList below both read it.
        _tab = index;
        foreach (var (i, tab) in Tabs.Index())
        {
            SetActive($"Dialog/Title/{tab.Name}/Select", i == index);
            SetActive($"Dialog/Title/{tab.Name}/Normal", i != index);
            SetActive($"Dialog/{tab.Name}List", i == index);
        }

        this.SetText("Dialog/Title/Info/RankText", Lang.Get(ShowsTiers ? TextId.RewardTier : TextId.Rank));
        this.SetText("Dialog/Title/Info/PlayerText", Lang.Get(ShowsTiers ? TextId.RanksOfTier : TextId.RankedKeeper));
        SetActive("Dialog/Title/Info/RankInfo", !ShowsTiers);
        SetActive("Dialog/Status", !ShowsTiers);
        FillShownList();
        Tabs[index].Report(WorldManager.GetWorld()?.GetPoint() ?? 0);
    }

    /// <summary>A list gets its rows when it is first seen.</summary>
    private void FillShownList()
    {
        _fill[_tab]?.Invoke();
        // Cleared after use, so that coming back to a tab does not build its rows again.
        _fill[_tab] = null;
    }
}
