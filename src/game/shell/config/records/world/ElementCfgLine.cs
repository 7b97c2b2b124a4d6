using OrvoFramework.Game;
using OrvoGame.World;
using OrvoGame.World.Element;

namespace OrvoGame.Config.World;

public sealed class ElementCfgLine(DataLine line) : IBaseCfgLine<ElementCfgLine>
{
    public int ID { get; } = line.Get<int>("id");

    /// <summary>What missions mean by an element.</summary>
    public int TypeID { get; } = line.Get<int>("type_id");
    public int ChainID { get; } = line.Get<int>("chain_id");
    public ElementKind Kind { get; } = (ElementKind)line.Get<int>("kind");
    public int NameID { get; } = line.Get<int>("name");
    public int DescribeID { get; } = line.Get<int>("des");
    public int[]? HintIDArray { get; } = line.GetList("hint");

    /// <summary>Within its chain.</summary>
    public int Level { get; } = line.Get<int>("level");
    public WorldQuality Quality { get; } = (WorldQuality)line.Get<int>("quality");

    /// <summary>A template of its own; blank for the common one that shows <see cref="Res"/>.</summary>
    public string Model { get; } = line.Get<string>("model");
    public string Icon { get; } = line.Get<string>("icon");
    public string Res { get; } = line.Get<string>("res");
    public int EffectID { get; } = line.Get<int>("effect");

    /// <summary>In tiles.</summary>
    public Vector2Int Size { get; } = new(line.Get<byte>("width"), line.Get<byte>("height"));
    public MultipleWeightCalculator? Merge { get; } = line.GetDraws("merge");

    /// <summary>For the land, at each merge that makes this element.</summary>
    public int BlessingValue { get; } = line.Get<int>("blessing_value");
    public int Point { get; } = line.Get<int>("point");
    public int State { get; } = line.Get<int>("state");
    public int FissionID { get; } = line.Get<int>("fission_id");

    /// <summary>A price, an amount, an id or a list: the kind tells.</summary>
    public string Params { get; } = line.Get<string>("params");

    /// <summary>-1 when it can't be sold.</summary>
    public int SalePrice { get; } = line.Get<int>("saleprice");
    public int Hp { get; } = line.Get<int>("hp");
    public MultipleWeightCalculator? DeadReward { get; } = line.GetDraws("death_reward");

    public static ElementCfgLine Parse(DataLine line) => new(line);
}
