namespace OrvoGame.World.Work;

public enum WorkContractState : byte
{
    Invalid,
    NotStarted,
    InProgress,
    Completed,
}
