using OrvoFramework.Game;

namespace OrvoGame.Config.World;

/// <summary>An effect that belongs to an element.</summary>
public sealed class EffectCfgLine(DataLine line) : IBaseCfgLine<EffectCfgLine>
{
    public int ID { get; } = line.Get<int>("id");

    /// <summary>1 and 3 for particles, else a skeleton.</summary>
    public byte Type { get; } = line.Get<byte>("type");

    /// <summary>It isn't always there: now and then one of all such things in view plays it once.</summary>
    public bool IsGlint => Type == 3;

    /// <summary>The effect stands in for the element's picture.</summary>
    public bool HideMaster { get; } = line.Get<bool>("hide_master");
    public bool ShowInDead { get; } = line.Get<bool>("show_dead");
    public AssetUri Uri { get; } =
        Configure.Effect.GetElementEffect(line.Get<string>("prefab"), line.Get<string>("asset"));

    public static EffectCfgLine Parse(DataLine line) => new(line);
}
