namespace Tolvan.Play;

/// <summary>How often each <see cref="Deed"/> has been done.</summary>
public sealed class Deeds
{
    private readonly int[] _counts = new int[Enum.GetValues<Deed>().Length];

    public int Total => _counts.Sum();

    /// <summary>The kinds that never happened. Nobody has to lose a level, and a new game has no sign-in.</summary>
    public IEnumerable<Deed> Missing =>
        Enum.GetValues<Deed>().Where(deed => this[deed] == 0 && deed is not (Deed.LostLevel or Deed.SignIn));

    /// <summary>What came in the way of an errand, which was then begun again.</summary>
    public List<string> Interruptions { get; } = [];

    public int this[Deed deed] => _counts[(int)deed];

    public override string ToString() =>
        string.Join(", ", Enum.GetValues<Deed>().Select(deed => $"{deed} {this[deed]}"));

    internal void Add(Deed deed, int count = 1) => _counts[(int)deed] += count;
}
