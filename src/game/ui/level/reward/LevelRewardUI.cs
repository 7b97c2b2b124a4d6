/*
 * Offers the rewards of a won level and takes the player's choice. OnOpen gathers the items, with
 * the chest in front if there is one, and makes their cards up to a limit; Toggle changes the
 * choice, and Confirm hands the chosen items to LevelWin and leaves the level. A card's index is
 * also its item's place in _rewardItems and its entry in _selectItems, so items and cards must
 * stay in the same order. Subclasses supply the text beside the chest.
 */
using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Config;
using OrvoGame.Config.Level;
using OrvoGame.Config.World;
using OrvoGame.Helper;
using OrvoGame.Level;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using Resource;

namespace OrvoGame.UI.Level;

/// <summary>A won level's rewards: the free ones, and others as far as the gems go. Takes the level's id.</summary>
public abstract class LevelRewardUI() : BaseUI(UIDepthMode.Top, 5)
{
    private const string ChestPath = "Rewards/LevelRewardChest";
    private const string ConfirmButton = "ConfirmButton";
    private const float CardGap = 0.12f;

    private readonly List<LevelRewardItem> _rewardItems = [];
    private readonly List<LevelRewardCard> _cards = [];
    private readonly HashSet<int> _selectItems = [];

    /// <summary>The slot that the chest went into at once; without one it is for sale like the rest.</summary>
    private int _addChestIndex = -1;

    /// <summary>
    /// Nothing is paid before Confirm, so the prices of the chosen items are taken off here: with
    /// 100 gems and items for 30 and 20 chosen, 50 are left.
    /// </summary>
    private int LeftGem =>
        PlayerManager.GetCurrency(CurrencyType.Gem) - _selectItems.Sum(index => _rewardItems[index].SpendPrice);

    /// <summary>The only way out is to confirm.</summary>
    public override void OnBack()
    {
    }

    /// <summary>The id of the text beside the chest.</summary>
    protected abstract int GetChestText(ElementCfgLine chest);

    protected override void OnOpen(object?[] paramsList)
    {
        var levelID = (int)paramsList[0]!;
        // Counted before AddChest, which may fill one of the slots.
        var room = LevelManager.Info.GetLevelChestUnlockInfo().GetIdleChestCount();
        CurrencyItemOnMask.AddTo(this);
        // The cast needs a level whose line is a CommonALevelCfgLine; another kind of line throws.
        var chest = LevelRewardOffer.GetChest((CommonALevelCfgLine)LevelManager.GetLevelCfgByID(levelID)!, room > 0);
        var things = LevelManager.Info.DueReward?.Things ?? [];
        // The chest goes in front because its card is made first and so takes place 0.
        _rewardItems.AddRange(chest is null ? things : [chest, .. things]);
        Analyzer.ScrLevelFinish.ShowItem(string.Join(',', things.Select(static item => item.ID)));

        SetActive(ChestPath, chest is not null);
        if (chest is not null)
            AddChest(levelID);
        AddThings();
        ShowGemsLeft();
        this.AddButton(ConfirmButton, Confirm);
        this.SwallowDoubleClick();
        FindChild("Rewards")!.SwallowHaste(); // the cards come up where "OK" was
        AudioManager.PlaySound(Configure.Audio.World.OpenChestUri);
    }

    private void AddChest(int levelID)
    {
        var card = AddCard(FindChild(ChestPath)!);
        // Below 0 no slot took the chest. The sign picks the hint below, and Confirm passes it on
        // to TakeRewards.
        _addChestIndex = LevelWin.AddLevelChest(levelID);
        card.SetText("Status/Des", Lang.Get(GetChestText(ConfigManager.Element[card.ShownID]!)));
        card.SetText("Status/Hint", Lang.Get(_addChestIndex >= 0 ? TextId.PrizeWaitsOnMap : TextId.NoSpotForPrize));
        Analyzer.ScrLevelFinish.ShowChest(card.Item.ID, card.Item.SpendPrice);
    }

    private void AddThings()
    {
        var list = FindChild("Rewards/ScrollView/Viewport/Content")!;
        // The limit counts the chest's card too. With a chest and two things, one card exists
        // already, and the loop adds places 1 and 2 if the limit allows.
        while (_cards.Count < Math.Min(_rewardItems.Count, Configure.Level.MAX_LEVEL_REWARD_COUNT))
            AddCard(list.AddCell(ResDefine.UiLevel.LevelRewardItemUI, $"LevelRewardItem_{list.ChildCount}"));
    }

    private LevelRewardCard AddCard(SceneObject root)
    {
        // The number of cards made so far is the next item's place, so cards have to be made in
        // the order of _rewardItems.
        var card = new LevelRewardCard(root, _cards.Count, _rewardItems[_cards.Count]);
        _cards.Add(card);
        Choose(card, card.Item.InitSelectState);
        card.Appear(_cards.Count * CardGap);
        card.AddClickEvent(() => Toggle(card), Configure.Audio.ClickUri, EventSystemType.ClickTap);
        return card;
    }

    /// <summary>
    /// Keeps the card's marks, the set and the event's listeners in step; changing _selectItems
    /// elsewhere would part them.
    /// </summary>
    private void Choose(LevelRewardCard card, bool isChosen)
    {
        card.ShowChosen(isChosen);
        if (isChosen)
            _selectItems.Add(card.Index);
        else
            _selectItems.Remove(card.Index);
        EventManager.SendGuarded(new ChooseLevelRewardEvent(card.Index, isChosen));
    }

    private void ShowGemsLeft()
    {
        CurrencyHelper.SetGemText(LeftGem);
        GetComponent<MainButton>(ConfirmButton)!.Enabled = LeftGem == PlayerManager.GetCurrency(CurrencyType.Gem);
    }

    private void Toggle(LevelRewardCard card)
    {
        var (item, wasChosen) = (card.Item, _selectItems.Contains(card.Index));
        // A free reward can't be given back; the tap just makes it cheer.
        if (wasChosen && item.SpendPrice == 0)
        {
            card.Cheer();
            return;
        }
        // LeftGem already lacks the price of the other choices. With 40 left, a card for 40 passes
        // and one for 41 brings the toast.
        if (!wasChosen && item.SpendPrice > 0 && item.SpendPrice > LeftGem)
        {
            MiscHelper.ShowCurrencyNotEnoughToast(CurrencyType.Gem);
            return;
        }
        var status = wasChosen ? "cancel" : "choose";
        if (card.IsChest)
            Analyzer.ScrLevelFinish.ClickChest(item.ID, item.SpendPrice, status);
        else
            Analyzer.ScrLevelFinish.ClickItem(item.ID, item.SpendPrice, status);
        Choose(card, !wasChosen);
        ShowGemsLeft();
        if (wasChosen)
            return;
        card.Cheer();
        AudioManager.PlaySound(Configure.Audio.World.MergeProduceUri[0]);
    }

    private void Confirm()
    {
        // A free reward that didn't start out chosen and was never tapped is taken along all the
        // same.
        foreach (var gift in _cards.Where(card => card.Item.SpendPrice == 0 && !_selectItems.Contains(card.Index)))
            Choose(gift, true);
        List<LevelRewardItem> chosen = [.. _rewardItems.Where((_, place) => _selectItems.Contains(place))];
        // If this fails, the window stays open and keeps the choice.
        if (!LevelWin.TakeRewards(chosen, _addChestIndex >= 0))
        {
            MiscHelper.ShowCurrencyNotEnoughToast(CurrencyType.Gem);
            return;
        }
        // The rewards are taken by now, so the events go before another tap can confirm a second
        // time.
        UIHelper.RemoveAllEvent(UITransform, true);
        foreach (var index in _selectItems)
            _cards[index].Cheer();
        AudioManager.PlaySound(Configure.Audio.Home.MissionClaimUri);
        Analyzer.ScrLevelFinish.ClickContinue();
        Ferry.LeaveWonLevel(this);
    }
}
