namespace OrvoGame.World.Npc;

/// <summary>How it answers taps that the layer has no use for.</summary>
public interface INpcHandler
{
    void OnDoubleClick();
}
