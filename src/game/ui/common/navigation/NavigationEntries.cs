/*
 * Builds the entries of the navigation bar, once, in the constructor. Add finds an entry's object
 * below the bar and makes its node; the caller then gives it a rule for being shown, a count for
 * its red dot, and the events that apply each of them again. A change that raises none of the
 * named events is not noticed through them. Entries with more behaviour have node classes of their
 * own. Checking, ticking and disposing the nodes is left to whoever reads Nodes.
 */
using OrvoFramework.Game;
using OrvoGame.Data.Instruction;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Home.Mail;
using OrvoGame.Level;
using OrvoGame.Player;
using OrvoGame.Player.Bundle;
using OrvoGame.Player.Currency;
using OrvoGame.Player.IAP;
using OrvoGame.Player.Pass;
using OrvoGame.Player.Shop;
using OrvoGame.UI.Home;
using OrvoGame.UI.Home.Book;
using OrvoGame.UI.Home.DailyReward;
using OrvoGame.UI.Home.Mail;
using OrvoGame.UI.Pass;
using OrvoGame.UI.Shop;
using OrvoGame.World;
using Resource;

namespace OrvoGame.UI;

/// <summary>The bar's entries: when each is shown, what its red dot counts, and what a tap does.</summary>
internal sealed class NavigationEntries
{
    /// <summary>
    /// Paths of entries are relative to this object.
    /// </summary>
    private readonly SceneObject _bar;

    public NavigationEntries(SceneObject bar)
    {
        _bar = bar;
        Add("HeadUI", static () => MessageBoxHelper.ShowOkBox(
            TextId.IslandLevel, TextId.IslandLevelExplained, TextId.MessageOK)).ShowWhen(WorldHelper.IsWorld);
        Nodes.Add(new NavigationFolderNode(bar.Find("Folder")!));
        AddCollections();
        AddShop();
        Nodes.Add(new NavigationDailyChargeNode(bar.Find("Folder/Content/DailyCharge")!));
        AddWays();
        AddDailies();
        AddSettingAndMail();
        Nodes.Add(new NavigationPiggyBankNode(bar.Find("Folder/Content/PiggyBank")!));
        AddBundles();
        AddPass();
    }

    /// <summary>
    /// Holds hidden entries too, in the order in which the constructor adds them.
    /// </summary>
    public List<NavigationBaseNode> Nodes { get; } = [];

    /// <summary>
    /// The answer can change as the player goes on, so each rule that asks this is also registered
    /// for InstructionEvent.
    /// </summary>
    private static bool IsOpen(InstructionActionType feature) =>
        InstructionDataManager.Instance.GetCapacityState(feature);

    private static bool IsOpenInCamp(InstructionActionType feature) => WorldHelper.IsCampWorld() && IsOpen(feature);

    private void AddCollections()
    {
        // The tap is reported before the window opens, so that the report tells whether the red
        // dot had a reason at that moment.
        var chain = AddToFolder("Chain", static () =>
        {
            Analyzer.ScrCommon.ClickArchive(HomeManager.ChainSys.AnyStateIsReady());
            HomeManager.ChainSys.OpenUI();
        });
        // Shown in any world but an activity's, whereas the book keeps to the camp.
        chain.ShowWhen(static () =>
                WorldHelper.IsWorld() && !WorldHelper.IsActivityWorld() && IsOpen(InstructionActionType.OpenChain))
            .On<InstructionEvent>();
        // A method group binds to the ChainSys of this moment, while the lambda above reads
        // HomeManager.ChainSys anew at each tap. The same holds for the other counts given without
        // a lambda.
        chain.CountWith(HomeManager.ChainSys.AnyStateIsReady).On<ChainStateChangedEvent>().On<InstructionEvent>();

        var book = AddToFolder("Book", static () =>
        {
            Analyzer.ScrCommon.ClickBook(HomeManager.BookSys.AnyStateIsReady());
            BookUI.Open();
        });
        book.ShowWhen(static () => IsOpenInCamp(InstructionActionType.OpenBook)).On<InstructionEvent>();
        book.CountWith(HomeManager.BookSys.AnyStateIsReady)
            .On<BookStateChangedEvent>().On<InstructionEvent>().On<SettingEggFiveEvent>().On<WorldStateChangedEvent>();
    }

    private void AddShop()
    {
        var shop = Add("NavShop", static () =>
        {
            Analyzer.ScrCommon.ClickShop(PlayerManager.ShopSys.GetAllAvailableCount());
            UIManager.OpenUI<ShopUI>("entrance");
        });
        // In a level the stock decides, in the camp the player's progress, and anywhere else the
        // entry is hidden.
        shop.ShowWhen(static () => WorldHelper.IsLevelWorld()
                ? PlayerManager.ShopSys.GetShopCount() > 0
                : WorldHelper.IsCampWorld() && InstructionDataManager.Instance.IsShopShow())
            .On<InstructionEvent>();
        // Money, keys, unlocked items and redrawn trades can each change how many offers are
        // available, hence the long list. A new condition in the count needs its event here.
        shop.CountWith(PlayerManager.ShopSys.GetAllAvailableCount)
            .On<PlayerCurrencyChangedEvent>().On<ItemUnlockEvent>().On<WorldStateChangedEvent>().On<InstructionEvent>()
            .On<KeyStateChangedEvent>().On<ShopTradeRedrawnEvent>().On<ShopBuyItemEvent>().On<LevelEnterEvent>();
        // A second node on the same object as the shop's entry.
        Nodes.Add(new NavigationTipNode(shop.Master));
    }

    private void AddBundles()
    {
        var welcome = Add("Folder/Content/FirstPunch", static () =>
            MiscHelper.OpenBundleUI(Configure.IAP.FIRST_PURCHASE_ID, type: BundleType.FirstPurchase));
        welcome.ShowWhen(HomeManager.IsFirstPurchaseShow).On<IAPPurchasesEvent>().On<InstructionEvent>();
        welcome.ShowEffect(ResDefine.SfxHome.EffFirstCharge);
        Nodes.Add(new NavigationSeasonBundleNode(_bar.Find("TopRightPanel/SeasonBundle/SeasonBundle")!));
    }

    private void AddPass()
    {
        // Read once and shared by the functions below, which ask it again at each call whether a
        // season is running.
        var season = PlayerManager.PassSys;
        var pass = Add("TopRightPanel/Pass/Pass", () =>
        {
            // The season may have ended while the entry was still on the screen; the tap then does
            // nothing.
            if (!season.IsAvailable())
                return;
            Analyzer.ScrCamp.ClickBattlePass(season.GetPassID(), season.HasTicket(), CountClaims());
            UIManager.OpenUI<PassUI>();
        });
        pass.ShowWhen(IsShown, pass.Master.Parent)
            .On<PassActiveEvent>().On<PassDeActiveEvent>().On<InstructionEvent>();
        pass.CountWith(CountClaims)
            .On<PassPointChangeEvent>().On<PassRewardClaimEvent>().On<PassLoopRewardClaimEvent>()
            .On<ActivatePassTicketEvent>().On<PassActiveEvent>().On<PassMissionClaimEvent>()
            .On<MissionStateChangedEvent>().On<UpdatePassDailyMissionsEvent>();

        // Adds rewards and tasks: 2 rewards and 3 tasks to claim give 5. Availability is asked
        // first, so that neither list is read without a season.
        int CountClaims() =>
            season.IsAvailable() ? season.Rewards.CanClaimRewardCount() + season.Tasks.CanClaimTaskCount() : 0;

        // Has a side effect: each check that finds the pass visible also reports it as shown.
        // Registering the rule for more events therefore sends more reports.
        bool IsShown()
        {
            if (!IsOpenInCamp(InstructionActionType.OpenPass) || !season.IsAvailable())
                return false;
            Analyzer.ScrCamp.ShowBattlePass(season.GetPassID(), season.HasTicket(), season.IsSupper(), CountClaims());
            return true;
        }
    }

    private void AddWays()
    {
        var level = Add("NavLevel", Ferry.ToLevelMap);
        // The three ways divide the places among them: this one belongs to the camp, NavCamp to
        // where there is no world, and NavBack to a level.
        level.ShowWhen(static () => IsOpenInCamp(InstructionActionType.OpenLevel)).On<InstructionEvent>();
        // Workers that fall asleep, wake, come or go can change whether a level is ready, so their
        // events are listed beside the chests'.
        level.CountWith(LevelManager.AnyStateIsReady)
            .On<WorldStateChangedEvent>().On<NpcSleepEvent>().On<NpcAwakeEvent>().On<PushNpcEvent>().On<PopNpcEvent>()
            .On<LevelChestReadyEvent>();
        // Uses a checker not to show or hide anything but to write the player's power anew at each
        // of the two events.
        level.Add(new NavigationSpecialChecker(
                () => level.Master.SetText("UserPower/NumText", $"{HomeManager.GetUserPower()}")))
            .On<UserPowerChangedEvent>().On<WorldStateChangedEvent>();

        var camp = Add("NavCamp", static () => Ferry.ToCamp());
        camp.ShowWhen(static () => WorldHelper.IsNotWorld() && IsOpen(InstructionActionType.OpenLevelToCamp))
            .On<InstructionEvent>();

        // Needs no event of its own, as it depends on nothing but the kind of world.
        Add("NavBack", BackKey.Leave).ShowWhen(WorldHelper.IsLevelWorld);

        Nodes.Add(new NavigationActivityNode(_bar.Find("Activity")!));
    }

    private void AddDailies()
    {
        Nodes.Add(new NavigationQuestNode(_bar.Find("Folder/Content/DailyQuest")!));
        var signIn = Add("Folder/Content/DailyReward", static () => UIQueueHelper.Enqueue<DailyRewardUI>());
        signIn.ShowEffect(ResDefine.SfxHome.EffDailyReward);
        signIn.ShowWhen(HomeManager.IsDailyRewardShow).On<InstructionEvent>().On<DailyRewardStateChangedEvent>();
    }

    private void AddSettingAndMail()
    {
        var setting = AddToFolder("Setting", static () =>
        {
            Analyzer.ScrCommon.ClickSetting();
            UIQueueHelper.Enqueue<SettingUI>();
        });
        setting.ShowWhen(static () => IsOpenInCamp(InstructionActionType.OpenSetting)).On<InstructionEvent>();
        // Follows the login and Facebook events, as the news counted here is that of the settings
        // window.
        setting.CountWith(SettingUI.CountNews)
            .On<FaceBookStateChangeEvent>().On<LoginEvent>().On<WorldStateChangedEvent>();

        var mail = AddToFolder("Mail", static () => UIQueueHelper.Enqueue<MailUI>());
        mail.ShowWhen(HomeManager.IsMailShow).On<InstructionEvent>();
        mail.CountWith(HomeManager.MailSys.GetCountOfUncollectedMail).On<MailPastEvent>().On<MailListRefreshEvent>();
    }

    /// <summary>
    /// For entries whose red dot should also light the folder. FirstPunch and DailyReward lie in
    /// the folder too, but are made with Add and leave the flag false.
    /// </summary>
    private NavigationNormalNode AddToFolder(string name, Action onClick) =>
        Add("Folder/Content/" + name, onClick, lightsFolder: true);

    /// <summary>
    /// The path must exist in the layout, since the exclamation mark only quiets the compiler and a
    /// missing object would reach the node as null. The node is listed before it has any rules, and
    /// is returned so that the caller can chain them.
    /// </summary>
    private NavigationNormalNode Add(string path, Action onClick, bool lightsFolder = false)
    {
        var node = new NavigationNormalNode(_bar.Find(path)!, onClick) { IsInFolderAndHasRedDot = lightsFolder };
        Nodes.Add(node);
        return node;
    }
}
