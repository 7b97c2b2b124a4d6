using Tolvan.Content.Tables;

namespace Tolvan.Content.Lint;

internal enum Gives
{
    Nothing,
    AtACost,
    Freely,
}

/// <summary>A rule for one column; with a condition it binds only the rows where that column holds one of the values.</summary>
internal sealed record ColumnRule(string Column, CellRule Rule, Gives Gives, (string Column, Values Values)? When = null);

/// <summary>Rows the game asks for by id, and what some of their cells must hold.</summary>
internal sealed record FixedRows((int First, int Last)[] Ids, (string Column, Values Values)[] Cells);

/// <summary>What a table holds.</summary>
internal sealed class TableSchema(string name, bool isRecord, bool isGapless, bool isNeeded)
{
    public string Name { get; } = name;

    /// <summary>One set of values in a JSON file, not a table of the game.</summary>
    public bool IsRecord { get; } = isRecord;

    /// <summary>The ids run 1, 2, 3 and so on.</summary>
    public bool IsGapless { get; } = isGapless;

    /// <summary>The game can't start without rows.</summary>
    public bool IsNeeded { get; } = isNeeded;

    public List<Column> Columns { get; } = [];

    public List<ColumnRule> Rules { get; } = [];

    public List<FixedRows> FixedRows { get; } = [];
}
