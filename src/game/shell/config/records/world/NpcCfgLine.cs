/*
 * Gathers what the table says of one worker or enemy: identity, looks, fighting and working
 * figures, and what it leaves or becomes. Parse fills it in a single pass from the row, and
 * nothing changes it afterwards, so it describes the kind and not the state of a living one.
 */
using OrvoFramework.Game;
using OrvoGame.World;

namespace OrvoGame.Config.World;

public sealed class NpcCfgLine(DataLine line) : IBaseCfgLine<NpcCfgLine>
{
    public int ID { get; } = line.Get<int>("id");
    public int TypeID { get; } = line.Get<int>("type_id");
    public int ChainID { get; } = line.Get<int>("chain_id");
    public int BookID { get; } = line.Get<int>("book_id");

    /// <summary>Up to 100 workers, above enemies.</summary>
    public int Race { get; } = line.Get<int>("race");
    public int RaceNameID { get; } = line.Get<int>("race_name_id");
    public int Level { get; } = line.Get<int>("level");
    /// <summary>
    /// The cast doesn't check the number, so a value without a name in the enum gets through.
    /// </summary>
    public WorldQuality Quality { get; } = (WorldQuality)line.Get<int>("quality");
    public string Res { get; } = line.Get<string>("res");
    public string Icon { get; } = line.Get<string>("icon");
    public int State { get; } = line.Get<int>("state");
    public int Endurance { get; } = line.Get<int>("endurance");
    public int Attack { get; } = line.Get<int>("attack");
    public int Point { get; } = line.Get<int>("point");

    /// <summary>10000 is 1.</summary>
    public int AttackSpeed { get; } = line.Get<int>("attackspeed");
    public int AttackRange { get; } = line.Get<int>("attackrange");
    /// <summary>
    /// Mind the column names: the plain "movespeed" feeds QuickMoveSpeed, and this one takes
    /// "base_movespeed".
    /// </summary>
    public int MoveSpeed { get; } = line.Get<int>("base_movespeed");
    public int QuickMoveSpeed { get; } = line.Get<int>("movespeed");
    public int BuildSpeed { get; } = line.Get<int>("buildspeed");
    public int CollectSpeed { get; } = line.Get<int>("collectspeed");
    public int Hp { get; } = line.Get<int>("hp");

    /// <summary>What it adds to the camp while it lives there.</summary>
    public int DragonPower { get; } = line.Get<int>("dragonpower");

    /// <summary>-1 when it can't be sold.</summary>
    public int SalePrice { get; } = line.Get<int>("saleprice");
    public MultipleWeightCalculator? DeadReward { get; } = line.GetDraws("death_reward");
    /// <summary>
    /// Read as a single weighted list, unlike DeadReward, which goes through GetDraws and has
    /// another type, so the two columns aren't interchangeable.
    /// </summary>
    public WeightCalculator? Merge { get; } = line.GetWeights("merge");

    public static NpcCfgLine Parse(DataLine line) => new(line);
}
