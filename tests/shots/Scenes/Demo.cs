namespace Tolvan.Shots;

/// <summary>The demonstration scene: everything at once. Best seen with --live.</summary>
public sealed class Demo : Shot
{
    public override int Frames => 60;

    public override void Build() => DemoGame.Open();
}
