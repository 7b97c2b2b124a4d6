namespace OrvoGame.World.Npc;

/// <summary>It hammers; how far the building has come is counted by the order.</summary>
internal sealed class FsmBuildState(BaseNpc master) : FsmBaseState(master)
{
    public override void OnEnter(NpcEvent? message) => Animation.Play(NpcClip.Build, true);

    public override void OnTick(float deltaTime) => SoundEverySecond(Configure.Audio.World.NpcBuildUri, deltaTime);
}
