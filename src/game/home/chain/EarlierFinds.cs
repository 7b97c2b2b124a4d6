using OrvoGame.World;
using OrvoGame.World.Unlock;

namespace OrvoGame.Home.Chain;

/// <summary>For a save whose camp is older than its almanac.</summary>
internal static class EarlierFinds
{
    /// <summary>What the camp holds is found, and what it was merged from: some of that never comes again.</summary>
    public static void Record(ChainInfo info, WorldInfo camp)
    {
        if (!info.IsUnused)
            return;
        foreach (var id in GetAwakeThings(camp).Concat(camp.NpcInfo.NpcInfoList.Select(static npc => npc.ID)))
        {
            var members = ChainSystem.GetChainOf(id)?.DetailList ?? [];
            foreach (var member in members.Take(Array.IndexOf(members, id) + 1))
                if (info.GetUnlockState(member) == ChainUnlockState.Lock)
                    info.SetUnlockState(member, ChainUnlockState.New);
        }
    }

    private static IEnumerable<int> GetAwakeThings(WorldInfo camp)
    {
        if (camp.ElementInfo.ElementInfoList is not { } things || camp.FogInfo.FogValueList is not { } mist)
            yield break;
        for (var x = 0; x < things.GetLength(0); x++)
            for (var y = 0; y < things.GetLength(1); y++)
                if (things[x, y] is { } thing && mist[x, y] == 0
                    && camp.UnlockSysInfo.GetState(new Vector2Int(x, y)) == UnlockState.Normal)
                    yield return thing.ElementID;
    }
}
