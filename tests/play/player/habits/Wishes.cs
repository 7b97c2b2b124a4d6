using OrvoGame.Config;
using OrvoGame.World.Mission;
using static OrvoGame.World.Mission.MissionType;

namespace Tolvan.Play.Habits;

/// <summary>What the open missions and the seals in sight make of each kind of thing.</summary>
/// <param name="missions">Those that the player aims at.</param>
/// <param name="postponed">A goal that would end the level too early.</param>
internal sealed class Wishes(Glance glance, List<MissionInfo> missions, MissionInfo? postponed)
{
    private static readonly MissionType[] Making =
        [GetElement, HaveElement, HadElement, GetNpc, HaveNpc, HadNpc, GetNpcWithLevel];

    private static readonly MissionType[] Working =
        [ClickProduce, AutoProduce, CollectWork, ForceCollectWork, BuildWork];

    private static readonly MissionType[] Spending = [OpenBox, GetResElement, OpenBlessingOrb];

    private static readonly MissionType[] Merging = [MergeElement, MergeFiveElement];

    public bool Has(params MissionType[] types) => missions.Exists(mission => types.Contains(mission.Type));

    /// <summary>Such a mission names it.</summary>
    public bool Names(int id, params MissionType[] types) =>
        missions.Exists(mission => types.Contains(mission.Type) && Means(mission, id));

    public bool IsKey(int id) => glance.Seals.Exists(seal => seal.WantedID == id);

    /// <summary>How many more of it are asked for.</summary>
    public int Missing(int id) => missions
        .Where(mission => mission != postponed && Making.Contains(mission.Type) && Means(mission, id))
        .Select(static mission => mission.CollectMaxCount - mission.CollectCurCount)
        .Append(IsKey(id) && !glance.Awake.Exists(thing => thing.ElementID == id) ? 1 : 0)
        .Max();

    /// <summary>It is wanted, or merges into something that is.</summary>
    public bool IsUseful(int id) => Recipes.Chain(id).Any(IsWanted);

    /// <summary>Not to be used up by a tap.</summary>
    public bool IsKept(int id) => IsKey(id) || Names(id, Merging)
        || (!Names(id, Spending) && Recipes.Chain(id).Skip(1).Any(IsWanted));

    /// <summary>It is needed as it is, and not to be merged away.</summary>
    public bool IsSpared(int id) => Names(id, Working) || Names(id, Spending);

    public bool EndsTooEarly(int id) => EndsTooEarly(id, 1);

    /// <summary>So many more of it would reach the goal while stars are open.</summary>
    public bool EndsTooEarly(int id, int count) => postponed is not null && Making.Contains(postponed.Type)
        && Means(postponed, id) && postponed.CollectCurCount + count >= postponed.CollectMaxCount;

    /// <summary>A merge of so many brings the last open star. It counts before what the merge makes.</summary>
    public bool IsLastStar(int id, int count) =>
        missions.FindAll(mission => mission != postponed) is [var star]
        && star.CollectCurCount + 1 == star.CollectMaxCount && star.Type switch
        {
            MergeElement => Means(star, id),
            MergeFiveElement => count >= 5 && Means(star, id),
            MergeAnyFiveElement => count >= 5,
            _ => star.Type == MergeAnyElement,
        };

    private static bool Means(MissionInfo mission, int id)
    {
        if (mission.Type == GetNpcWithLevel)
            return ConfigManager.Npc[id]?.Level == mission.ParamID;
        var chain = ConfigManager.Element[id]?.ChainID ?? ConfigManager.Npc[id]?.ChainID;
        return mission.ParamID == (ConfigManager.Element[id]?.TypeID ?? id)
            || (mission.IsChainID && mission.ParamID == chain);
    }

    private bool IsWanted(int id) => IsKey(id) || IsSpared(id) || Names(id, Making) || Names(id, Merging);
}
