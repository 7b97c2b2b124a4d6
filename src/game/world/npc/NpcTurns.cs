namespace OrvoGame.World.Npc;

/// <summary>Lets the workers of a world speak one after the other.</summary>
internal sealed class NpcTurns
{
    private const float SpeakingTime = 1.5f;

    /// <summary>A new one speaks with the light that it brings.</summary>
    private const float FirstBreath = 1.5f;

    private const float SameHatching = 0.5f;
    private const float Patience = 4;

    private double _lastBirth = double.NegativeInfinity;
    private double _end = double.NegativeInfinity;

    /// <summary>The seconds to wait; null for who had better say nothing.</summary>
    public float? Take(bool isNew)
    {
        var now = Host.Clock.RealSeconds;
        var start = isNew ? Math.Max(now + FirstBreath, _end) : now;
        if (isNew ? now - _lastBirth < SameHatching || start - now > Patience : now < _end)
            return null;
        if (isNew)
            _lastBirth = now;
        _end = start + SpeakingTime;
        return (float)(start - now);
    }
}
