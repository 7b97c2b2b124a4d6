namespace OrvoGame.World;

public sealed class NpcDeadEvent(BaseNpc master) : NpcEvent(master);
