namespace OrvoGame.World.Work;

public enum WorkOrderState : byte
{
    Invalid,
    UnpickUp,
    InProgress,
    Completed,
}
