namespace Tolvan.Demo;

/// <summary>Circles round whoever it belongs to. Its trail goes along with them, so it stays a ring while they walk.</summary>
public sealed class Firefly : Component, IFrameHook
{
    private const float TurnsPerSecond = 0.45f;

    private float _turn;

    public void OnFrame()
    {
        _turn = (_turn + TurnsPerSecond * Host.Clock.Delta) % 1;
        var (sin, cos) = MathF.SinCos(_turn * MathF.Tau);
        Object.LocalPosition = new Vector3(0.8f * cos, 0.7f + 0.25f * sin, sin > 0 ? 0.01f : -0.01f);
    }

    protected override void OnCreate()
    {
        var light = Files.Get<Template>("sfx/combat", "npc_2_attack").Create();
        light.SetParent(Object);
        light.LocalScale = new Vector3(0.6f);
        light.Get<Particles>()!.MoveWith(Object.Parent!);
    }
}
