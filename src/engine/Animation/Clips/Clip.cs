namespace Tolvan.Engine;

/// <summary>One animation: what happens to which parts over its length.</summary>
public sealed class Clip
{
    public required string Name { get; init; }

    public required float Length { get; init; }

    /// <summary>Played so unless the caller says otherwise.</summary>
    public bool IsLoop { get; init; }

    /// <summary>A loop that begins at any of its moments, so that a crowd doesn't breathe as one.</summary>
    public bool BeginsAnywhere { get; init; }

    /// <summary>Plays over the others now and then, with a pause of so many seconds between.</summary>
    public Spread? Every { get; init; }

    /// <summary>The parameter that starts it: "Open" when that is set, "not Open" when it is taken back.</summary>
    public string? When { get; init; }

    internal ClipTrack[] Tracks { get; init; } = [];

    internal ClipEvent[] Events { get; init; } = [];

    internal void AddTo(Pose[] poses, float time)
    {
        foreach (var track in Tracks)
            track.AddTo(ref poses[track.Part], time);
    }
}

internal readonly record struct ClipEvent(float Time, string Name);
