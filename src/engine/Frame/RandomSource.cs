namespace Tolvan.Engine;

/// <summary>The game's one random generator: the same seed gives the same game.</summary>
public sealed class RandomSource
{
    private uint _state;

    internal RandomSource(uint seed) => Seed(seed);

    public void Seed(uint seed)
    {
        _state = seed * 0x9E3779B9u + 0x7F4A7C15u;
        if (_state == 0)
            _state = 1;
    }

    /// <summary>Both ends included.</summary>
    public float Range(float min, float max) => min + (max - min) * (Next() / (float)uint.MaxValue);

    /// <summary>The upper end excluded; equal ends give the lower.</summary>
    public int Range(int min, int max) =>
        max <= min ? min : (int)(min + (long)((ulong)Next() * (ulong)((long)max - min) >> 32));

    /// <summary>One of them, each as likely as the next.</summary>
    public T Pick<T>(IReadOnlyList<T> items) => items[Range(0, items.Count)];

    private uint Next()
    {
        _state ^= _state << 13;
        _state ^= _state >> 17;
        _state ^= _state << 5;
        return _state;
    }
}
