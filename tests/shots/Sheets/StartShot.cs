using OrvoGame;

namespace Tolvan.Shots;

/// <summary>The game from its cold start on; choose the moment with --frames.</summary>
public sealed class StartShot : Shot
{
    public override int Frames => 20;

    public override void Build() => new SceneObject("Main").Add<Main>();
}
