using Tolvan.Content.Tables;

namespace Tolvan.Content.Lint;

internal enum Gives
{
    Nothing,
    AtACost,
    Freely,
}

/// <summary>
/// A rule for one column; with a condition it binds only the rows where that column holds one of the values.
/// </summary>
internal sealed record ColumnRule(
    string Column, CellRule Rule, Gives Gives, (string Column, Values Values)? When = null)
{
    /// <summary>Where the picture or template is that the cell names.</summary>
    public string? Folder { get; init; }
}

/// <summary>Rows the game asks for by id, and what some of their cells must hold.</summary>
internal sealed record FixedRows((int First, int Last)[] Ids, (string Column, Values Values)[] Cells);

/// <summary>What a table holds.</summary>
internal sealed class TableSchema(string name)
{
    public string Name { get; } = name;

    /// <summary>One set of values in a JSON file, not a table of the game.</summary>
    public bool IsRecord { get; init; }

    /// <summary>The ids run 1, 2, 3 and so on.</summary>
    public bool IsGapless { get; init; }

    /// <summary>The game can't start without rows.</summary>
    public bool IsNeeded { get; init; }

    /// <summary>A row that no other row names is a leftover.</summary>
    public bool IsUsed { get; init; }

    public List<Column> Columns { get; } = [];

    public List<ColumnRule> Rules { get; } = [];

    public List<FixedRows> FixedRows { get; } = [];
}
