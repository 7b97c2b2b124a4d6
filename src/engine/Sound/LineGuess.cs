namespace Tolvan.Engine;

/// <summary>Guesses each value of a sample by a straight line through the last two of its channel.</summary>
internal struct LineGuess(int channels)
{
    private short _back1, _back2, _back3, _back4;

    public readonly int Next => channels == 1 ? 2 * _back1 - _back2 : 2 * _back2 - _back4;

    public void Learn(short value) => (_back1, _back2, _back3, _back4) = (value, _back1, _back2, _back3);
}
