namespace OrvoGame.World.Npc;

/// <summary>It hammers; how far the building has come is counted by the order.</summary>
internal sealed class FsmBuildState(BaseNpc master)
    : FsmWorkState(master, NpcClip.Build, Configure.Audio.World.NpcBuildUri);
