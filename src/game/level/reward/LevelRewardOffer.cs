using OrvoGame.Config;
using OrvoGame.Config.Level;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.World.LootOrb;

namespace OrvoGame.Level;

/// <summary>What there is to choose from after a win, and how the chosen things reach the camp.</summary>
internal static class LevelRewardOffer
{
    /// <summary>Null when the level has none.</summary>
    public static LevelRewardItem? GetChest(CommonALevelCfgLine row, bool hasFreeSlot) =>
        ConfigManager.LevelChest[row.BoxReward] is not { } chest ? null : new LevelRewardItem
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

    /// <summary>Each thing once; fewer than the row asks for when a list runs out.</summary>
    public static LevelRewardItem[] Draw(CommonALevelCfgLine row)
    {
        row.FreeReward?.Reset();
        row.PayReward?.Reset();
        // The two lists may share things, and nobody pays for what lies beside it for free.
        HashSet<int> offered = [];
        return [.. DrawNew(row.FreeCount, DrawFree), .. DrawNew(row.PayCount, DrawPaid)];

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

    private static LevelRewardItem? DrawFree(CommonALevelCfgLine row) =>
        row.FreeReward?.Calculate() is { } drawn ? LevelRewardItem.Thing(drawn.ID, drawn.Count) : null;

    /// <summary>What the table gives no price for isn't for sale.</summary>
    private static LevelRewardItem? DrawPaid(CommonALevelCfgLine row) =>
        row.PayReward?.Calculate() is { } drawn && drawn.Index < row.PayRewardCost.Length
            ? LevelRewardItem.Thing(drawn.ID, drawn.Count, row.PayRewardCost[drawn.Index])
            : null;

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
