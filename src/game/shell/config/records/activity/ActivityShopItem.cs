using OrvoFramework.Game;

namespace OrvoGame.Config.Activity;

/// <summary>One of the offers in an event's shop.</summary>
public sealed class ActivityShopItem(DataLine line, int slot)
{
    public int DetailID { get; } = line.Get<int>($"goods_detail_{slot}");

    /// <summary>In gems.</summary>
    public int Cost { get; } = line.Get<int>($"cost_{slot}");

    /// <summary>What comes along, one of each.</summary>
    public int[]? ContainIDList { get; } = line.GetList($"contain_{slot}");

    /// <summary>-1 for no limit.</summary>
    public int Count { get; } = line.Get<int>($"sell_count_{slot}");
}
