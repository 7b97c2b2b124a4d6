namespace OrvoGame.World.Element;

/// <summary>Counts down a drawn number of whole seconds. Not saved.</summary>
/// <param name="range">Seconds from, and up to but without.</param>
internal sealed class ProducerTimer(int[] range)
{
    private int _drawn = Draw(range);
    private int _passed;
    private float _time;

    /// <summary>The seconds left.</summary>
    public int Interval => _drawn - _passed;

    public void Restart() => (_drawn, _passed) = (Draw(range), 0);

    /// <summary>True when it has run out and begun anew.</summary>
    public bool Tick(float deltaTime)
    {
        _time += deltaTime;
        if (_time < 1)
            return false;
        _passed += (int)_time;
        _time = 0;
        if (Interval >= 1)
            return false;
        Restart();
        return true;
    }

    /// <summary>How often it runs out in that time, each round as long as this one; it stops at the most.</summary>
    public int Skip(long seconds, int most)
    {
        var (rounds, rest) = Math.DivRem(_passed + seconds, _drawn);
        _passed = rounds < most ? (int)rest : 0;
        return (int)Math.Min(rounds, most);
    }

    private static int Draw(int[] range) => Host.Random.Range(range[0], range[1]);
}
