namespace Tolvan.Play.Habits;

/// <summary>What a habit has to go by.</summary>
/// <param name="IsStuck">Nothing has been left to do for a while, so what was held back may go now.</param>
/// <param name="IsLost">What it does leads nowhere, so the simplest will do.</param>
internal sealed record Turn(
    Glance Map, Wishes Wishes, Finger Finger, Whim Whim, bool IsStuck, bool IsLost = false)
{
    /// <summary>With no mission in mind.</summary>
    public static Turn Unasked(Finger finger, Whim whim)
    {
        var map = new Glance();
        return new Turn(map, new Wishes(map, [], null), finger, whim, IsStuck: false);
    }
}
