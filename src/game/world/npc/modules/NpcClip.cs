namespace OrvoGame.World.Npc;

/// <summary>The animations of the figures.</summary>
internal static class NpcClip
{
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
