namespace OrvoGame.World.Element;

/// <summary>Counts down a drawn number of whole seconds. Not saved.</summary>
/// <param name="range">Seconds from, and up to but without.</param>
internal sealed class ProducerTimer(int[] range)
{
    public int Interval { get; private set; } = Draw(range);

    /// <summary>What has passed and is not yet taken off the interval.</summary>
    public float Time { get; set; }

    public void Restart() => Interval = Draw(range);

    /// <summary>True when it has run out and begun anew.</summary>
    public bool Tick(float deltaTime)
    {
        Time += deltaTime;
        if (Time < 1)
            return false;
        Interval -= (int)Time;
        Time = 0;
        if (Interval >= 1)
            return false;
        Restart();
        return true;
    }

    private static int Draw(int[] range) => Host.Random.Range(range[0], range[1]);
}
