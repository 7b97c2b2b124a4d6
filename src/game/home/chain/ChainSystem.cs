using OrvoFramework.Core.Event;
using OrvoFramework.Core.Log;
using OrvoFramework.Game;
using OrvoGame.Config;
using OrvoGame.Config.Home;
using OrvoGame.Helper;
using OrvoGame.UI.Home.Chain;
using OrvoGame.World;
using OrvoGame.World.Element;

namespace OrvoGame.Home.Chain;

/// <summary>The almanac: what the player has for the first time is new until its gems are taken.</summary>
public sealed class ChainSystem : IDisposable
{
    private readonly ChainInfo _info = HomeManager.GetChainInfo();
    private readonly Subscriptions _events = new();

    public ChainSystem()
    {
        EarlierFinds.Record(_info, HomeManager.GetWorldInfo());
        _events.On<ActiveElementEvent>(OnActiveElementEvent);
        _events.On<ActiveNpcEvent>(OnActiveNpcEvent);
    }

    /// <summary>Null for a thing or worker that is in no chain.</summary>
    public static ChainDetailCfgLine? GetChainOf(int id) => ConfigManager.ChainDetail[
        (WorldHelper.IsNpc(id) ? ConfigManager.Npc[id]?.ChainID : ConfigManager.Element[id]?.ChainID) ?? 0];

    /// <summary>Opens the almanac at that member. False when the chain has none such.</summary>
    public static bool OpenUIWithChainID(int chainId, int id)
    {
        if (ConfigManager.ChainDetail[chainId] is not { DetailList: { } members } chain || !members.Contains(id))
            return false;
        var index = Array.IndexOf(members, id);
        Analyzer.DlgArchiveChain.ShowFrom("detail");
        UIManager.OpenUI<ChainUI>(index)?.OpenDetail(chain.KindID, chainId, index);
        return true;
    }

    public void Dispose() => _events.Dispose();

    public ChainUnlockState GetUnlockState(int id) => _info.GetUnlockState(id);

    /// <summary>Found, whether its gems are taken or not.</summary>
    public bool IsUnlock(int id) => GetUnlockState(id) != ChainUnlockState.Lock;

    public void SetUnlockState(int id, ChainUnlockState state)
    {
        _info.SetUnlockState(id, state);
        EventManager.SendGuarded(new ChainStateChangedEvent(id, state));
    }

    public int GetDetailCountWithState(int detailId, ChainUnlockState state) =>
        GetMembers(detailId).Count(id => GetUnlockState(id) == state);

    public int GetKindCountWithState(int kindId, ChainUnlockState state) =>
        GetChains(kindId).Sum(detailId => GetDetailCountWithState(detailId, state));

    public int AnyStateIsReady() => _info.GetListWithState(ChainUnlockState.New).Count;

    public bool IsLockPage(int detailId) => !GetMembers(detailId).Any(IsUnlock);

    /// <summary>The chains of a kind, those with a find first.</summary>
    public int[] GetDetailList(int kindId) => [.. GetChains(kindId).OrderBy(IsLockPage)];

    /// <summary>0 when none is new.</summary>
    public int GetNewItemIndex(int detailId) =>
        Math.Max(Array.FindIndex(GetMembers(detailId), id => GetUnlockState(id) == ChainUnlockState.New), 0);

    /// <summary>At the oldest find whose gems wait, else at the first kind.</summary>
    public void OpenUI()
    {
        foreach (var id in _info.GetListWithState(ChainUnlockState.New))
        {
            if (!WorldHelper.IsNpc(id) && !WorldHelper.IsElement(id))
                OLogger.OError($"error id : {id}");
            else if (GetChainOf(id) is { } chain && OpenUIWithChainID(chain.ID, id))
                return;
        }
        Analyzer.DlgArchiveKind.ShowFrom("archive");
        UIManager.OpenUI<ChainUI>()?.OpenPage(1);
    }

    private static int[] GetMembers(int detailId) => ConfigManager.ChainDetail[detailId]?.DetailList ?? [];

    private static int[] GetChains(int kindId) => ConfigManager.ChainKind[kindId]?.DetailList ?? [];

    private void OnActiveElementEvent(ActiveElementEvent evt) =>
        Meet(evt.Master.ChainID, evt.Master.ElementID, evt.IsUnlock);

    private void OnActiveNpcEvent(ActiveNpcEvent evt) => Meet(evt.Master.ChainID, evt.Master.NpcID, evt.IsActive);

    private void Meet(int chainId, int id, bool isAwake)
    {
        if (chainId != 0 && !IsUnlock(id) && (isAwake || !_info.UnlockList.ContainsKey(id)))
            SetUnlockState(id, isAwake ? ChainUnlockState.New : ChainUnlockState.Lock);
    }
}
