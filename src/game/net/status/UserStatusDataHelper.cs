using GameSDK;
using Luid;
using OrvoFramework;
using OrvoFramework.Core.Net.Http;
using OrvoFramework.Helper;
using OrvoGame.Config;
using OrvoGame.Config.World;
using OrvoGame.Home;
using OrvoGame.Level;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.World;
using OrvoGame.World.Unlock;

namespace OrvoGame.Http.UserStatusDataInfo;

/// <summary>Makes the report from the camp's record, whichever world is shown.</summary>
public static class UserStatusDataHelper
{
    private const int NpcSlots = 12;
    private const int ElementSlots = 18;
    private const int EmptyMissionStep = 10000;

    private static WorldInfo Camp => HomeManager.GetWorldInfo();

    public static UserStatusData GetUserStatusData() => new(
        "", GameLuidManager.Luid, LuidManager.GetUuid(), OrvoConfigure.IsDebugMode ? 1 : 0,
        TimeHelper.CurrentTimeStamp(), GetUserDataInfo(), GetMissionDataInfos(), GetFogDataInfos(), GetNpcDataInfos(),
        GetElementDataInfos(), GetCurrencyDataInfos(), GetLevelDataInfos());

    public static void PostUserStatusData(
        UserStatusData data, Action<EmptyResponseData?> onSuccess, Action<ErrorResponseData> onFailed) =>
        HttpManager.PostAsync(Configure.Http.UserStatus, data, onSuccess, onFailed);

    private static UserDataInfo GetUserDataInfo()
    {
        var orbs = Camp.LootOrbInfo.GetOrbInfoData();
        return new UserDataInfo(
            HomeManager.GetDragonPower(), HomeManager.GetUserPower(),
            new StarData(HomeManager.KeySys.GetCampMissionStar(), HomeManager.KeySys.GetLevelMissionStar()),
            new FogData(Camp.FogInfo.GetUnlockFreeFogChunkCount(), Camp.FogInfo.GetUnlockPaidFogChunkCount()),
            new ProgressData(LevelManager.GetCurrentLevelId(), LevelManager.GetLastLevelId()),
            new ChargeData(PlayerManager.GetChargeTimes(), PlayerManager.GetChargeTotalPrice()),
            new OrbData(orbs[0], orbs[1]));
    }

    private static MissionDataInfo[] GetMissionDataInfos() =>
    [
        .. Camp.MissionSysInfo.MissionList.Index().Skip(1).Select(static slot => new MissionDataInfo(
            slot.Item?.ID ?? slot.Index * EmptyMissionStep,
            new ProgressData(slot.Item?.CollectCurCount ?? 0, slot.Item?.CollectMaxCount ?? 0))),
    ];

    private static FogDataInfo[] GetFogDataInfos()
    {
        if (Camp.FogInfo.FogValueList is not { } fog || WorldManager.LoadMapMetaData(Camp.WorldIndex) is not { } map)
            return [];
        return
        [
            .. map.PropertyData.Cast<MapPropertyMetaData>().Where(static tile => tile.FogValue != 0)
                .GroupBy(static tile => tile.FogValue, static tile => tile.Location)
                .OrderBy(static area => area.Key)
                .Select(area => new FogDataInfo(area.Key, new FogStatusData(
                    area.All(tile => fog[tile.X, tile.Y] == 0) ? 1 : 0,
                    area.Count(IsAwake), area.Count(static tile => !IsAwake(tile))))),
        ];
    }

    private static ChainDataInfo[] GetNpcDataInfos() => CountChains(
        NpcSlots,
        Camp.NpcInfo.NpcInfoList.Select(static npc => ConfigManager.Npc[npc.ID]).OfType<NpcCfgLine>()
            .Select(static row => (row.ChainID, row.Level - 1)));

    /// <summary>Things begin at level 0, workers at 1.</summary>
    private static ChainDataInfo[] GetElementDataInfos() => CountChains(
        ElementSlots,
        Camp.GetThingsOnLivingLand().Select(static thing => ConfigManager.Element[thing.ID]).OfType<ElementCfgLine>()
            .Where(static row => row.ChainID != 0).Select(static row => (row.ChainID, row.Level)));

    private static ChainDataInfo[] CountChains(int slots, IEnumerable<(int Chain, int Slot)> owned) =>
    [
        .. owned.GroupBy(static one => one.Chain).Select(chain => new ChainDataInfo(chain.Key, new(
            Enumerable.Range(0, slots).Select(slot =>
                KeyValuePair.Create($"lv{slot + 1}", chain.Count(one => one.Slot == slot)))))),
    ];

    private static CurrencyDataInfo[] GetCurrencyDataInfos() =>
        [Currency("gem", CurrencyType.Gem), Currency("coin", CurrencyType.Coin), Currency("wood", CurrencyType.Wood)];

    private static CurrencyDataInfo Currency(string name, CurrencyType type) =>
        new(name, PlayerManager.GetCurrency(type), PlayerManager.GetCurrencyLimit(type));

    private static LevelDataInfo[] GetLevelDataInfos() =>
    [
        .. ConfigManager.Level.GetKeyList().Select(static id => new LevelDataInfo(
            id, new LevelCountData(LevelManager.GetLevelStarCount(id), LevelManager.GetLevelPassCount(id)))),
    ];

    private static bool IsAwake(Vector2Int tile) => Camp.UnlockSysInfo.GetState(tile) == UnlockState.Normal;
}
