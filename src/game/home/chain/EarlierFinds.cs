using OrvoGame.World;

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

    private static IEnumerable<int> GetAwakeThings(WorldInfo camp) => camp.GetThingsOnLivingLand()
        .Where(thing => camp.FogInfo.FogValueList.At(thing.Tile) == 0).Select(static thing => thing.ID);
}
