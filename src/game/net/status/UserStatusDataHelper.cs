/*
 * Takes a snapshot of the player's progress and posts it. GetUserStatusData fills one record from
 * the private methods, a section each; those about missions, fog, workers and things read Camp.
 * Workers and things are counted by chain and level through CountIn, which gives each chain a full
 * set of level keys, so that levels without a member appear as 0. PostUserStatusData sends a
 * finished snapshot and can be called much later, with one read back from a file.
 */
using GameSDK;
using Luid;
using OrvoFramework;
using OrvoFramework.Core.Net.Http;
using OrvoFramework.Helper;
using OrvoGame.Config;
using OrvoGame.Home;
using OrvoGame.Level;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.World;
using OrvoGame.World.Unlock;

namespace OrvoGame.Http.UserStatusDataInfo;

/// <summary>
/// Makes the report from the camp's record, whichever world is shown. It runs once a day, in a frame of play: queries
/// over tuples would take longer than that to compile.
/// </summary>
public static class UserStatusDataHelper
{
    /// <summary>
    /// The number of level keys for each worker chain, "lv1" to "lv12"; a higher level isn't
    /// counted.
    /// </summary>
    private const int NpcSlots = 12;
    private const int ElementSlots = 18;
    /// <summary>
    /// Times the slot, it gives an empty mission slot an id of its own: slot 2 reports 20000.
    /// </summary>
    private const int EmptyMissionStep = 10000;

    private static WorldInfo Camp => HomeManager.GetWorldInfo();

    /// <summary>
    /// The arguments go by position, so their order must match that of the record.
    /// </summary>
    public static UserStatusData GetUserStatusData() => new(
        "", GameLuidManager.Luid, LuidManager.GetUuid(), OrvoConfigure.IsDebugMode ? 1 : 0,
        TimeHelper.CurrentTimeStamp(), GetUserDataInfo(), GetMissionDataInfos(), GetFogDataInfos(), GetNpcDataInfos(),
        GetElementDataInfos(), GetCurrencyDataInfos(), GetLevelDataInfos());

    public static void PostUserStatusData(
        UserStatusData data, Action<EmptyResponseData?> onSuccess, Action<ErrorResponseData> onFailed) =>
        HttpManager.PostAsync(Configure.Http.UserStatus, data, onSuccess, onFailed);

    private static UserDataInfo GetUserDataInfo()
    {
        // Must hold at least two entries, as both are read by index below.
        var orbs = Camp.LootOrbInfo.GetOrbInfoData();
        return new UserDataInfo(
            HomeManager.GetDragonPower(), HomeManager.GetUserPower(),
            new StarData(HomeManager.KeySys.GetCampMissionStar(), HomeManager.KeySys.GetLevelMissionStar()),
            new FogData(Camp.FogInfo.GetUnlockFreeFogChunkCount(), Camp.FogInfo.GetUnlockPaidFogChunkCount()),
            new ProgressData(LevelManager.GetCurrentLevelId(), LevelManager.GetLastLevelId()),
            new ChargeData(PlayerManager.GetChargeTimes(), PlayerManager.GetChargeTotalPrice()),
            new OrbData(orbs[0], orbs[1]));
    }

    private static MissionDataInfo[] GetMissionDataInfos()
    {
        var (missions, infos) = (Camp.MissionSysInfo.MissionList, new List<MissionDataInfo>());
        // Starts at 1, so slot 0 isn't reported: an array of four yields three entries. An empty
        // slot shows a progress of 0 of 0.
        for (var slot = 1; slot < missions.Length; slot++)
            infos.Add(new MissionDataInfo(
                missions[slot]?.ID ?? slot * EmptyMissionStep,
                new ProgressData(missions[slot]?.CollectCurCount ?? 0, missions[slot]?.CollectMaxCount ?? 0)));
        return [.. infos];
    }

    private static FogDataInfo[] GetFogDataInfos()
    {
        // Without fog values or the map's data there is nothing to compare, and the section is
        // empty.
        if (Camp.FogInfo.FogValueList is not { } fog || WorldManager.GetMapMetaData(Camp) is not { } map)
            return [];
        // Tiles that share a fog value form an area; those with 0 belong to none. The status is 1
        // when the fog is gone from all its tiles, followed by the counts of awake and other
        // tiles. Three tiles with fog 0, 0 and 5, two of them awake, give 0, 2 and 1.
        return
        [
            .. map.PropertyData.Cast<MapPropertyMetaData>().Where(static tile => tile.FogValue != 0)
                .GroupBy(static tile => tile.FogValue)
                .OrderBy(static area => area.Key)
                .Select(area => new FogDataInfo(area.Key, new FogStatusData(
                    area.All(tile => fog[tile.Location.X, tile.Location.Y] == 0) ? 1 : 0,
                    area.Count(IsAwake), area.Count(static tile => !IsAwake(tile))))),
        ];
    }

    private static ChainDataInfo[] GetNpcDataInfos()
    {
        var chains = new List<ChainDataInfo>();
        // A worker whose id has no row in the configuration is left out.
        foreach (var npc in Camp.NpcInfo.NpcInfoList)
            if (ConfigManager.Npc[npc.ID] is { } row)
                CountIn(chains, row.ChainID, row.Level, NpcSlots);
        return [.. chains];
    }

    /// <summary>Things begin at level 0, workers at 1.</summary>
    private static ChainDataInfo[] GetElementDataInfos()
    {
        var chains = new List<ChainDataInfo>();
        // Things without a row or with chain 0 are left out. The level is shifted by one to fit
        // the keys: level 0 counts as "lv1", and 17 is the last that fits the 18 slots.
        foreach (var (id, _) in Camp.GetThingsOnLivingLand())
            if (ConfigManager.Element[id] is { ChainID: not 0 } row)
                CountIn(chains, row.ChainID, row.Level + 1, ElementSlots);
        return [.. chains];
    }

    /// <summary>
    /// The first member of a chain creates its entry with all keys at 0, and later ones find it by
    /// id. Two workers of level 3 in one chain end as "lv3" at 2 and the other eleven keys at 0.
    /// </summary>
    private static void CountIn(List<ChainDataInfo> chains, int chainId, int slot, int slots)
    {
        if (chains.Find(known => known.ChainId == chainId) is not { } chain)
        {
            chains.Add(chain = new ChainDataInfo(chainId, []));
            for (var i = 1; i <= slots; i++)
                chain.Count.Add($"lv{i}", 0);
        }
        // A level outside the slots has no key to raise. Its chain is still listed, if need be
        // with zeros alone.
        if (slot >= 1 && slot <= slots)
            chain.Count[$"lv{slot}"]++;
    }

    /// <summary>
    /// The names are part of the report; each goes with the amount held and its limit.
    /// </summary>
    private static CurrencyDataInfo[] GetCurrencyDataInfos() =>
        [Currency("gem", CurrencyType.Gem), Currency("coin", CurrencyType.Coin), Currency("wood", CurrencyType.Wood)];

    private static CurrencyDataInfo Currency(string name, CurrencyType type) =>
        new(name, PlayerManager.GetCurrency(type), PlayerManager.GetCurrencyLimit(type));

    /// <summary>
    /// Takes the levels from the configuration, not from the player's record, so levels not yet
    /// passed are listed as well.
    /// </summary>
    private static LevelDataInfo[] GetLevelDataInfos() =>
    [
        .. ConfigManager.Level.GetKeyList().Select(static id => new LevelDataInfo(
            id, new LevelCountData(LevelManager.GetLevelStarCount(id), LevelManager.GetLevelPassCount(id)))),
    ];

    /// <summary>
    /// Any state but Normal puts the tile in the second of the two counts.
    /// </summary>
    private static bool IsAwake(MapPropertyMetaData tile) =>
        Camp.UnlockSysInfo.GetState(tile.Location) == UnlockState.Normal;
}
