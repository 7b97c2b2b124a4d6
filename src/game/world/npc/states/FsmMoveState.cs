namespace OrvoGame.World.Npc;

internal sealed class FsmMoveState(BaseNpc master) : FsmBaseState(master)
{
    private readonly MoveController _moveController = new(master);

    private string Gait =>
        Master.IsEnemy ? NpcClip.Move
        : Master.Work.IsCarrying() ? NpcClip.Carry
        : Master.Work.IsTired() ? NpcClip.Plod
        : NpcClip.Move;

    public override void OnEnter(NpcEvent? message)
    {
        var move = (NpcMoveEvent)message!;
        var speed = Master.CalcFinalAttr(move.IsQuickMove ? NpcAttrIndex.QuickMoveSpeed : NpcAttrIndex.MoveSpeed);
        var time = Vector2.Distance(Master.Position, move.TargetPos) / speed;
        Animation.Play(Gait, true, move.IsQuickMove ? NpcClip.Quick : 1);
        Master.Actor.FaceToPosition(move.TargetPos);
        _moveController.MoveTo(move.TargetPos, time, true, move.Finished);
    }

    public override void OnTick(float deltaTime)
    {
        if (_moveController.IsMoving)
            _moveController.Tick(deltaTime);
        else
            Master.Actor.ChangeToIdleState();
        Master.OnMoved();
    }

    public override void OnExit() => _moveController.Stop();
}
