namespace OrvoGame.World.Work;

public enum WorkPublishState : byte
{
    Invalid,
    NotIdleWorker,
    EnduranceNotEnough,
    LimitWorker,
    Succeed,
}
