/*
 * Draws a box's contents from the config tables, settles the price and hands the contents out.
 * Deliver draws first and then either opens a free box at once or asks for gems, in which case
 * Unlock takes the payment before Open. Open removes the box and sends the contents out as one orb
 * or straight onto the map. Camp and other worlds read different price and reward columns of the
 * same row.
 */
using OrvoFramework.Core.Event;
using OrvoFramework.Extend;
using OrvoFramework.Game;
using OrvoGame.Config;
using OrvoGame.Config.World;
using OrvoGame.Helper;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.UI;

namespace OrvoGame.World.Element;

/// <summary>A tap opens it, for some boxes only for gems. One that the tables leave empty stays shut.</summary>
public sealed class ElementBoxHandler(ElementMainEntity master) : ElementBaseHandler(master)
{
    /// <summary>
    /// Also the upper bound in IsFree, so that -1 counts as free just as 0 does.
    /// </summary>
    private const int FreeIntoOrb = 0;
    private const int FreeOntoMap = -1;
    private const int GrandLevel = 4;

    /// <summary>It asks for no gems.</summary>
    public static bool IsFree(ElementCfgLine box) =>
        ConfigManager.BoxKind[box.Params.ToInt()] is { } kind && PriceOf(kind) <= FreeIntoOrb;

    public override void OnClick() => DeliverOrConfirm(Deliver);

    private static int PriceOf(BoxKindCfgLine kind) => WorldHelper.IsCampWorld() ? kind.Price : kind.LevelPrice;

    /// <summary>
    /// In the camp a weighted draw picks the box row, with 0 when it yields nothing; elsewhere
    /// LevelReward names it. Each reward list is then drawn as often as its count says, so counts
    /// of 2 and 1 give up to three items. Draws without a positive count are dropped, and Zip
    /// ignores what the longer list has over.
    /// </summary>
    private static List<WeightItem> Draw(BoxKindCfgLine kind)
    {
        var rewards = new List<WeightItem>();
        var boxID = WorldHelper.IsCampWorld() ? kind.Reward?.Calculate()?.ID ?? 0 : kind.LevelReward;
        if (ConfigManager.Box[boxID] is not { } box)
            return rewards;
        foreach (var (list, count) in box.RewardList.Zip(box.CountList))
            for (var i = 0; i < count; i++)
                if (list?.Calculate() is { Count: > 0 } item)
                    rewards.Add(item);
        return rewards;
    }

    /// <summary>
    /// Flattens to ID, count, ID, count: items 7 (two) and 9 (one) become [7, 2, 9, 1].
    /// </summary>
    private static int[] ToPairs(IEnumerable<WeightItem> items) =>
        [.. items.SelectMany(static item => new[] { item.ID, item.Count })];

    private void Deliver()
    {
        if (!TryGetValue(out var kindID))
            return;
        // The draw comes before any question of price, so a box that yields nothing is logged and
        // never charged for. The dialog's callback keeps this same list, and what is paid for is
        // what was drawn here.
        if (ConfigManager.BoxKind[kindID] is not { } kind || Draw(kind) is not { Count: > 0 } rewards)
        {
            LogBadParams();
            return;
        }
        var price = PriceOf(kind);
        if (price is FreeIntoOrb or FreeOntoMap)
        {
            Open(rewards, price == FreeOntoMap);
            return;
        }
        MessageBoxHelper.ShowUnlockBox(
            TextId.StubbornLid, TextId.OpensForGems, price.ToString(), Master.ElementID, button =>
            {
                // The box may have gone while the dialog was open, and then no gems are taken.
                if (button != MessageBoxButton.First)
                    Analyzer.DlgChest.ClickClose(Master.ElementID);
                else if (Master.IsAlive)
                    Unlock(price, kindID, rewards);
            });
        Analyzer.DlgChest.Show(Master.ElementID);
    }

    private void Unlock(int price, int kindID, List<WeightItem> rewards)
    {
        // Payment must succeed before Open, which removes the box; with too few gems it stays for
        // another try.
        if (!PlayerManager.CostCurrency(CurrencyType.Gem, price))
        {
            Analyzer.DlgChest.ClickUnlock(Master.ElementID, false);
            MiscHelper.ShowCurrencyNotEnoughToast(CurrencyType.Gem);
            return;
        }
        Open(rewards, true);
        Analyzer.DlgChest.ClickUnlock(Master.ElementID, true);
        Analyzer.ActGemCost.UnlockChest(price, kindID);
    }

    /// <summary>The box goes first: what was in it may take its tile.</summary>
    private void Open(List<WeightItem> rewards, bool isOntoMap)
    {
        Master.PopSelf();
        if (isOntoMap)
            PushOntoMap(rewards);
        else
            World.GetLootOrbLayer().PushOrb(Tile, ToPairs(rewards));
        EventManager.SendGuarded(new UseElementEvent(Master));
        if (Master.Level >= GrandLevel)
            WorldHelper.PlayGrandOpenAnimation(Master.Position);
        else
            WorldHelper.PlayBoxOpenAnimation(Master.Position);
        AudioManager.PlaySound(Configure.Audio.World.OpenChestUri);
    }

    /// <summary>
    /// Workers and elements live in different layers, so the rewards are split by ID. Workers start
    /// from the box's position, elements are placed from its tile, and with workers alone the
    /// element layer isn't called.
    /// </summary>
    private void PushOntoMap(List<WeightItem> rewards)
    {
        foreach (var npc in rewards.Where(static item => WorldHelper.IsNpc(item.ID)))
            World.GetNpcLayer().PushNpcList(npc.ID, npc.Count, Master.Position, true);
        var elements = ToPairs(rewards.Where(static item => !WorldHelper.IsNpc(item.ID)));
        if (elements.Length == 0)
            return;
        foreach (var element in Master.GetLayer().PushElementList(elements, Tile, true, true, Master.Position))
            MiscHelper.PlayShopNewItemSfx(element);
    }
}
