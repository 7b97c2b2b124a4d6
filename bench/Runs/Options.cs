namespace Tolvan.Bench;

/// <summary>What follows the name of a long run, as in <c>--seed 7 --days 3</c>.</summary>
internal sealed class Options(string[] words)
{
    public int Seed => Number("seed", 1);

    public int Number(string name, int otherwise) => Text(name) is { } text ? int.Parse(text) : otherwise;

    public string? Text(string name) => words.SkipWhile(word => word != $"--{name}").ElementAtOrDefault(1);
}
