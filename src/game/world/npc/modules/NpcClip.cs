namespace OrvoGame.World.Npc;

/// <summary>The animations of the figures.</summary>
internal static class NpcClip
{
    /// <summary>How much faster the legs go when it runs.</summary>
    public const float Quick = 1.8f;

    /// <summary>When the mallet comes down in the second that a round of work takes.</summary>
    public const float FirstStroke = 0.44f;

    public const string Idle = "idle";
    public const string Move = "move";
    public const string Collect = "collect";
    public const string Build = "build";
    public const string Attack = "attack";
    public const string Die = "die";

    // Only workers have these.
    public const string Joy = "joy";
    public const string Hold = "hold";
    public const string Carry = "carry";
    public const string Doze = "sleep";
    public const string Plod = "plod";
    public const string Dangle = "dangle";
}
