using OrvoFramework.Game;

namespace OrvoGame.Config.Home;

/// <summary>A page of the collection book.</summary>
public sealed class BookCfgLine(DataLine line) : IBaseCfgLine<BookCfgLine>
{
    public int ID { get; } = line.Get<int>("id");
    public int NameID { get; } = line.Get<int>("name");
    public int Quality { get; } = line.Get<int>("quality");
    public int ElementID { get; } = line.Get<int>("element_id");

    /// <summary>Others that count as this one.</summary>
    public int[]? DetailIDList { get; } = line.GetList("detail");

    /// <summary>1 when it can be bought, 2 when it only informs.</summary>
    public int Type { get; } = line.Get<int>("type");

    /// <summary>The row of the shop that sells it.</summary>
    public int Params { get; } = line.Get<int>("params");

    public string Name => Lang.Get(NameID);

    public static BookCfgLine Parse(DataLine line) => new(line);
}
