namespace OrvoGame.Level;

/// <summary>One of the things on offer after a win.</summary>
public sealed record LevelRewardItem
{
    public LevelRewardItemType Type { get; init; }

    /// <summary>Of an element or a worker; for a chest, its row in the table of chests.</summary>
    public int ID { get; init; }

    /// <summary>Of a chest.</summary>
    public string Name { get; init; } = "";
    public int Count { get; init; }

    /// <summary>Gems for one piece.</summary>
    public int Price { get; init; }

    /// <summary>Gems that choosing it costs.</summary>
    public int SpendPrice { get; init; }

    /// <summary>Seconds until a chest opens.</summary>
    public int NeedTime { get; init; }

    /// <summary>Chosen from the start.</summary>
    public bool InitSelectState { get; init; }

    /// <param name="price">Of one; 0 for a free gift.</param>
    public static LevelRewardItem Thing(int id, int count, int price = 0) => new()
    {
        Type = price > 0 ? LevelRewardItemType.PayItem : LevelRewardItemType.FreeItem,
        ID = id,
        Count = count,
        Price = price,
        SpendPrice = count * price,
    };
}
