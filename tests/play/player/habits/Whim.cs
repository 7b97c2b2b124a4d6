namespace Tolvan.Play.Habits;

/// <summary>Makes a second try differ from the first, which goes by the book. The game's dice are left alone.</summary>
internal sealed class Whim(int attempt)
{
    private readonly Random _random = new(attempt);

    /// <summary>To be added to the worth of a choice.</summary>
    public float Sway(float reach) => attempt == 0 ? 0 : reach * _random.NextSingle();

    public bool Happens(float share) => _random.NextSingle() < share;

    public IEnumerable<T> Shuffle<T>(IEnumerable<T> choices) => choices.OrderBy(_ => _random.Next());
}
