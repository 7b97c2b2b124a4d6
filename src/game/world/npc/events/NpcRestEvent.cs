namespace OrvoGame.World;

public sealed class NpcRestEvent(BaseNpc master) : NpcEvent(master);
