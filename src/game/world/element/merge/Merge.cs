using OrvoGame.Config;
using OrvoGame.Config.World;
using OrvoGame.Helper;
using OrvoGame.Home;

namespace OrvoGame.World.Element;

/// <summary>One merge: who goes in, what comes out, where, and which in a row it is.</summary>
internal sealed record Merge(List<ElementMainEntity> Elements, List<int> Results, Vector2Int Position, int Depth)
{
    public int ElementID => Elements[0].ElementID;

    /// <summary>Null when it is a worker.</summary>
    public ElementCfgLine? FirstResult => ConfigManager.Element[Results[0]];

    public int NewCount => WorldHelper.GetMergeListNewElementCount(ElementID, Results);

    public int Points => NewCount * (FirstResult?.Point ?? 0);

    public int DragonPowerBefore { get; } = HomeManager.GetDragonPower();
}
