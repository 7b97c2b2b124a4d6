/*
 * Runs the pass window: a level bar, two tabs with a page each, the ticket label and the
 * countdown. OnOpen builds the pages and the bar, enters the tab remembered in Pass.PageIndex and
 * then listens for pass and mission events. Most changes end in OnChange, which updates the red
 * dots of both tabs but refreshes just the page on show. OnTick drives the countdown, the bar and
 * that same page. Levels, points and ticket are not kept here but read from PlayerManager.PassSys.
 */
using OrvoFramework.Game;
using OrvoGame.Player;
using OrvoGame.Player.Pass;
using OrvoGame.World;
using Resource;

namespace OrvoGame.UI.Pass;

/// <summary>The season's rewards and tasks. It closes with its season.</summary>
public sealed class PassUI() : PageUI(UIDepthMode.Top, 1)
{
    private const string BuyButton = "Content/Label/BuyPassButton";

    private PassUIPage[] _pages = [];
    private PassUIPage? _currentPage;
    private PassLevelBar _bar = null!;

    public Vector2 SliderPos => FindChild("Content/Progress/Slider")!.Position.AsVector2();

    private static PassSystem Pass => PlayerManager.PassSys;

    /// <summary>
    /// Expects 0 for the rewards or 1 for the tasks, the order of _pages. The index goes into the
    /// pass system, where OnOpen and the report of the buy button read it. On the first call there
    /// is no page to exit, and choosing the open tab again does nothing more.
    /// </summary>
    public void SwitchToPage(int index)
    {
        Pass.PageIndex = index;
        if (_currentPage == _pages[index])
            return;
        _currentPage?.Exit();
        _currentPage = _pages[index];
        _currentPage.Enter();
        for (var i = 0; i < _pages.Length; i++)
        {
            SetActive(Tab(i) + "/GraphicOn", i == index);
            SetActive(Tab(i) + "/GraphicOff", i != index);
        }
    }

    protected override void OnOpen(object?[] paramsList)
    {
        CurrencyItemOnMask.AddTo(this);
        _pages =
        [
            new PassUIMainPage(FindChild("Content/MainPage")!),
            new PassUITaskPage(this, FindChild("Content/TaskPage")!),
        ];
        _bar = new PassLevelBar(FindChild("Content/Progress")!);
        ShowTimeLeft();
        this.SetText("TitleText", Lang.Get(Pass.GetPassName()));
        this.AddButton("CloseButton", OnBack);
        this.AddButton(BuyButton, OnBuyClick);
        foreach (var (i, _) in _pages.Index())
            this.AddTab(Tab(i), () => SwitchToPage(i));
        if (!Pass.HasTicket())
            SfxManager.PlayParticleSfx(FindChild(BuyButton + "/Label"), ResDefine.SfxPass.EffPassLable, isLoop: true);
        ShowTicket();
        UpdateRedDots();
        // OnTick and OnChange use _currentPage without a null check, so a page has to be entered
        // here, before the listeners are set.
        SwitchToPage(Pass.PageIndex);
        // The close button comes up where the entry was.
        this.SwallowDoubleClick();
        AudioManager.PlaySound(Configure.Audio.DialogOpenUri);

        Listen<PassDeActiveEvent>(OnSeasonOver);
        Listen<ActivatePassTicketEvent>(OnTicket);
        Listen<PassPointChangeEvent>(OnPoints);
        Listen<PassRewardClaimEvent>(OnChange);
        Listen<PassLoopRewardClaimEvent>(OnChange);
        Listen<PassMissionClaimEvent>(OnChange);
        Listen<MissionStateChangedEvent>(OnChange);
        Listen<UpdatePassDailyMissionsEvent>(OnChange);
        Listen<UpdatePassSeasonMissionsEvent>(OnChange);
    }

    protected override void OnClose() => AudioManager.PlaySound(Configure.Audio.DialogCloseUri);

    protected override void OnTick(float deltaTime)
    {
        ShowTimeLeft();
        _bar.Tick(deltaTime);
        _currentPage!.Tick(deltaTime);
    }

    private static string Tab(int index) => $"TabButtons/TabButton{index}";

    private static void OnBuyClick()
    {
        if (Pass.HasTicket())
            return;
        Analyzer.DlgBattlePass.ClickPass(
            Pass.GetPassID(), Pass.PageIndex == 0 ? "reward" : "task", Pass.Levels.GetCurrentLevel() + 1,
            Pass.GetPoint(), Pass.GetRemainSeconds());
        UIQueueHelper.Enqueue<PassBuyUI>();
    }

    private void ShowTimeLeft() => this.SetCountdown("Bottom/Date/TimeText", Pass.GetRemainSeconds());

    private void ShowTicket()
    {
        SetActive(BuyButton, !Pass.HasTicket());
        SetActive("Content/Label/Ticket", Pass.HasTicket());
        this.SetText("Content/Label/Ticket/Text", Lang.Get(Pass.IsSupper() ? TextId.GrandPass : TextId.SeasonPass));
    }

    private void UpdateRedDots()
    {
        foreach (var (i, page) in _pages.Index())
            FindChild(Tab(i)).SetRedDot(page.RedDotCount(), "Dot", "Text");
    }

    private void OnChange()
    {
        UpdateRedDots();
        // The main page catches up on changes it missed while hidden when it is next entered.
        _currentPage!.Refresh();
    }

    private void OnPoints(PassPointChangeEvent evt)
    {
        // The bar takes its new target here and counts up to it in later ticks.
        _bar.Update(evt.UpGrade);
        OnChange();
    }

    private void OnTicket()
    {
        ShowTicket();
        // Locks and claim buttons in the reward rows depend on the ticket, so the page is redrawn
        // as well.
        OnChange();
        SfxManager.PlayParticleSfx(UITransform, ResDefine.SfxPass.EffPassBuy);
        AudioManager.PlaySound(Configure.Audio.BuySuccessUri);
    }

    private void OnSeasonOver()
    {
        UIQueueHelper.Close<PassBuyUI>();
        UIManager.CloseUI(this);
    }
}
