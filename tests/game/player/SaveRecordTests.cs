/*
 * Checks that a player's records survive being written and read back. Make fills a PlayerInfo by
 * reflection with values unlike the defaults, Stored passes it through the archive, and Describe
 * flattens both trees to lines of path and value, so a failure names the field that was lost. Make
 * and Describe both take their fields from FieldsOf, so a field left out there is neither filled
 * nor compared. The other tests read archives that lack entries, and pin the names of the record
 * types.
 */
using System.Collections;
using System.Globalization;
using System.Reflection;
using OrvoFramework.Core.Archive;
using OrvoGame.Data.Behavior;
using OrvoGame.Level;
using OrvoGame.Player;
using OrvoGame.Player.Pass;

namespace OrvoGame.Tests.Player;

public sealed class SaveRecordTests : PlayerTest
{
    /// <summary>
    /// Matched by bare property name, so a property of the same name on another record would be
    /// skipped too.
    /// </summary>
    private static readonly string[] NotSaved =
        [nameof(BehaviorDataInfo.ReleaseBlessValue), nameof(BehaviorDataInfo.StarCountInCamp)];

    /// <summary>
    /// Advanced for each number or string drawn, so that two fields swapped on loading show up as a
    /// difference.
    /// </summary>
    private int _next;

    [Fact]
    public void EveryFieldComesBack()
    {
        var info = (PlayerInfo)Make(typeof(PlayerInfo));
        info.Home.PiggyBank.Level = 1;
        using var log = new LogLines();

        var loaded = Stored<PlayerInfo>(info.Encode);

        // Compared as text because the loaded tree consists of other objects; a line looks like
        // ".Home.PiggyBank.Level = 1".
        Assert.Equal(Describe(info, ""), Describe(loaded, ""));
        Assert.Empty(log);
    }

    [Fact]
    public void ASaveWithoutRecordsIsCompletedAsTheOldestOne()
    {
        // With this single entry in the archive, the nested records have to come from the loading
        // itself.
        var info = Stored<PlayerInfo>(static encoder => encoder.Write("GameTime", 12.5));

        Assert.All(typeof(PlayerInfo).GetProperties(), property => Assert.NotNull(property.GetValue(info)));
        // 1_000_000 is version 1.0.0, at a million per major and a thousand per minor number.
        Assert.Equal((1_000_000, 637342560000000000), (info.Version.CurrentVersionCode, info.Version.InstallTime));
    }

    [Fact]
    public void MissingPassPointsAreNone() =>
        Assert.Equal(0, Stored<PassInfo>(static encoder => encoder.Write("PassID", 1)).Points);

    /// <summary>Files hold these names.</summary>
    [Fact]
    public void NoRecordIsRenamed()
    {
        string[] expected =
        [
            "Data.Behavior.ActiveElementData", "Data.Behavior.BehaviorDataInfo", "Data.Behavior.CollectData",
            "Data.Behavior.LevelData", "Data.Behavior.MergeData", "Data.Behavior.PurchaseData", "Data.Behavior.UiData",
            "Data.Instruction.InstructionDataInfo", "Guide.GuideInfo", "Guide.HeadUpGuideInfo", "Guide.HeadUpInfo",
            "Guide.ItemOperateGuideData", "Guide.ItemOperateGuideDataInfo", "Home.Chain.ChainInfo",
            "Home.Daily.DailyChargeInfo", "Home.Daily.DailyChestInfo", "Home.Daily.DailyInfo",
            "Home.Daily.DailyRewardInfo", "Home.Daily.DailyTaskInfo", "Home.Daily.DailyTradeInfo", "Home.HomeInfo",
            "Home.KeyInfo", "Home.Mail.MailInfo", "Home.Mail.MailItemInfo", "Home.OfflineInfo", "Home.OtherInfo",
            "Home.PiggyBank.PiggyBankInfo", "Home.QuestInfo", "Home.UserPowerInfo", "Level.LevelChestItemInfo",
            "Level.LevelChestUnlockInfo", "Level.LevelInfo", "Level.LevelMapInfo", "Level.LevelMapItemInfo",
            "Level.StarChestInfo", "Player.Activity.ActivityInfo", "Player.Bundle.BundleInfo",
            "Player.Currency.CurrencyInfo", "Player.EarlierTerms", "Player.IAP.IAPInfo", "Player.IAP.IAPItemInfo",
            "Player.IAP.IAPMonthItemInfo", "Player.Pass.PassInfo", "Player.PlayerInfo", "Player.Shop.ShopInfo",
            "Player.Shop.ShopItemInfo", "Player.Shop.ShopLockItemInfo", "Player.Talent.TalentInfo",
            "Player.VersionInfo", "World.Build.BuildSystemInfo", "World.Build.Item.BuildHouseInfo",
            "World.Build.Item.BuildJarInfo", "World.Build.Item.BuildUpgradeInfo", "World.Element.ElementLayerInfo",
            "World.Element.Entity.ElementInfo", "World.Fog.FogLayerInfo", "World.LootOrb.LootOrbInfo",
            "World.LootOrb.LootOrbItemInfo", "World.LootOrb.LootOrbLayerInfo", "World.Map.MapLayerInfo",
            "World.Mission.MissionInfo", "World.Mission.MissionSystemInfo", "World.Npc.BaseNpcInfo",
            "World.Npc.NpcLayerInfo", "World.Unlock.UnlockNodeInfo", "World.Unlock.UnlockSystemInfo", "World.WorldInfo",
        ];
        // Abstract bases are left out; a new concrete record fails the test until its name joins
        // the list.
        var records = typeof(PlayerInfo).Assembly.GetTypes()
            .Where(static type => type.IsAssignableTo(typeof(IArchiveInfo)) && !type.IsAbstract);

        Assert.Equal(expected.Order(), records.Select(static type => type.FullName!["OrvoGame.".Length..]).Order());
    }

    /// <summary>Worlds have tests of their own.</summary>
    private static IEnumerable<PropertyInfo> FieldsOf(Type type) =>
        type.Namespace!.StartsWith("OrvoGame.World", StringComparison.Ordinal)
            ? []
            : type.GetProperties().Where(static property => !NotSaved.Contains(property.Name));

    /// <summary>
    /// The order of the cases matters: a dictionary is also an IEnumerable, and so is a string,
    /// which would otherwise fall apart into characters. A record yields its own path ahead of its
    /// fields, so one whose fields are skipped still differs from null, which reads as "path = ".
    /// An empty collection yields no line.
    /// </summary>
    private static IEnumerable<string> Describe(object? value, string path) => value switch
    {
        IArchiveInfo or DueReward => FieldsOf(value.GetType())
            .SelectMany(field => Describe(field.GetValue(value), $"{path}.{field.Name}")).Prepend(path),
        IDictionary map => map.Keys.Cast<object>().SelectMany(key => Describe(map[key], $"{path}[{key}]")),
        IEnumerable list and not string => list.Cast<object?>().SelectMany((item, i) => Describe(item, $"{path}[{i}]")),
        _ => [$"{path} = {value}"],
    };

    /// <summary>A value unlike the default and its neighbours, all the way down.</summary>
    private object Make(Type type, object? old = null)
    {
        if (type.IsArray)
        {
            // An array that already has elements keeps its length; an empty or missing one gets
            // two elements.
            var array = Array.CreateInstanceFromArrayType(type, old is Array { Length: > 0 } given ? given.Length : 2);
            for (var i = 0; i < array.Length; i++)
                array.SetValue(Make(type.GetElementType()!), i);
            return array;
        }
        if (type == typeof(bool))
            return old is not true;
        // Needs a case of its own, since Activator.CreateInstance returns null for a nullable
        // type.
        if (type == typeof(DateTime?))
            return new DateTime(2026, 3, 19, 14, 5, 9);
        // One thing is made with the third argument and one without, so both shapes are stored.
        if (type == typeof(DueReward))
            return new DueReward(77)
            {
                ChestIndex = 2,
                Things = [LevelRewardItem.Thing(5, 2), LevelRewardItem.Thing(6, 1, 9)],
            };
        if (type.IsEnum)
            return Enum.ToObject(type, 2);
        // Yields 2 to 251, which fits a byte and avoids 0 and 1; the first draw gives 1 % 250 + 2
        // = 3. The numbers repeat after 250 draws.
        if (type.IsPrimitive || type == typeof(string))
            return Convert.ChangeType(++_next % 250 + 2, type, CultureInfo.InvariantCulture);
        var value = old ?? Activator.CreateInstance(type)!;
        if (value is IEnumerable)
        {
            // A queue has Enqueue instead of Add. A dictionary has two generic arguments and so
            // receives a made key and a made value, a list a single item.
            var add = type.GetMethod("Add") ?? type.GetMethod("Enqueue")!;
            add.Invoke(value, [.. type.GetGenericArguments().Select(item => Make(item))]);
            return value;
        }
        // Records under OrvoGame.World have no fields here and stay as they were constructed.
        foreach (var field in FieldsOf(type))
        {
            var made = Make(field.PropertyType, field.GetValue(value));
            // Without a setter nothing is assigned, but a record or collection behind the property
            // was already filled in place by Make.
            field.SetMethod?.Invoke(value, [made]);
        }
        return value;
    }
}
