using OrvoGame.Config;
using OrvoGame.Config.Level;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.World.LootOrb;

namespace OrvoGame.Level;

/// <summary>What there is to choose from after a win, and how the chosen things reach the camp.</summary>
internal static class LevelRewardOffer
{
    /// <summary>Each thing once; fewer than the row asks for when a list runs out.</summary>
    public static IEnumerable<LevelRewardItem> Draw(CommonALevelCfgLine row, bool hasFreeSlot)
    {
        row.FreeReward?.Reset();
        row.PayReward?.Reset();
        if (ConfigManager.LevelChest[row.BoxReward] is { } chest)
            yield return new LevelRewardItem
            {
                Type = LevelRewardItemType.LevelChest,
                ID = chest.ID,
                Name = WorldHelper.GetElementName(chest.ElementID),
                Count = 1,
                Price = row.BoxCost,
                SpendPrice = hasFreeSlot ? 0 : row.BoxCost,
                NeedTime = chest.UnLockTime,
                InitSelectState = hasFreeSlot,
            };
        // The two lists may share things, and nobody pays for what lies beside it for free.
        HashSet<int> offered = [];
        foreach (var item in DrawNew(row.FreeCount, DrawFree).Concat(DrawNew(row.PayCount, DrawPaid)))
            yield return item;

        IEnumerable<LevelRewardItem> DrawNew(int count, Func<CommonALevelCfgLine, LevelRewardItem?> draw)
        {
            while (count > 0 && draw(row) is { ID: > 0 } item)
            {
                if (!offered.Add(item.ID))
                    continue;
                count--;
                yield return item;
            }
        }
    }

    public static void Deliver(List<LevelRewardItem> chosen, bool isChestInSlot, int paid)
    {
        var (things, bought) = ("", "");
        foreach (var item in chosen)
        {
            if (item.Type == LevelRewardItemType.LevelChest)
                DeliverChest(item, isChestInSlot);
            else if (item.Count > 0)
            {
                things += $"{item.ID}_{item.Price},";
                bought += item.SpendPrice > 0 ? $"{item.ID}," : "";
                SendToCamp(item.ID, item.Count);
            }
        }
        if (things != "")
            Analyzer.ScrLevelFinish.ChooseItem(things);
        Analyzer.ActGemCost.ChooseLevelReward($"{paid}_{bought}");
    }

    private static LevelRewardItem? DrawFree(CommonALevelCfgLine row) => row.FreeReward?.Calculate() is { } drawn
        ? new LevelRewardItem { Type = LevelRewardItemType.FreeItem, ID = drawn.ID, Count = drawn.Count }
        : null;

    /// <summary>What the table gives no price for isn't for sale.</summary>
    private static LevelRewardItem? DrawPaid(CommonALevelCfgLine row)
    {
        if (row.PayReward?.Calculate() is not { } drawn || drawn.Index >= row.PayRewardCost.Length)
            return null;
        var price = row.PayRewardCost[drawn.Index];
        return new LevelRewardItem
        {
            Type = LevelRewardItemType.PayItem,
            ID = drawn.ID,
            Count = drawn.Count,
            Price = price,
            SpendPrice = drawn.Count * price,
        };
    }

    private static void DeliverChest(LevelRewardItem chest, bool isInSlot)
    {
        Analyzer.ScrLevelFinish.ChooseChest(chest.ID, isInSlot ? 0 : chest.Price);
        if (isInSlot)
            return;
        Analyzer.ActGemCost.ChooseLevelChest(chest.Price, chest.ID);
        SendToCamp(ConfigManager.LevelChest[chest.ID]!.ElementID, chest.Count);
    }

    private static void SendToCamp(int id, int count) =>
        HomeManager.PushOrb(id, count, TextId.LevelGift, LootOrbQuality.Level1, true);
}
