/*
 * Walks the NPC to a point and then asks the actor for idle. The controller gets a duration, not a
 * speed; OnTick scales the time it passes on.
 */
namespace OrvoGame.World.Npc;

internal sealed class FsmMoveState(BaseNpc master) : FsmBaseState(master)
{
    private readonly MoveController _moveController = new(master);
    private NpcAttrIndex _speed;

    /// <summary>
    /// Read on entry alone, so a load or tiredness that changes on the way does not change the
    /// clip.
    /// </summary>
    private string Gait =>
        Master.IsEnemy ? NpcClip.Move
        : Master.Work.IsCarrying() ? NpcClip.Carry
        : Master.Work.IsTired() ? NpcClip.Plod
        : NpcClip.Move;

    public override void OnEnter(NpcEvent? message)
    {
        var move = (NpcMoveEvent)message!;
        _speed = move.IsQuickMove ? NpcAttrIndex.QuickMoveSpeed : NpcAttrIndex.MoveSpeed;
        // Distance taken as seconds: 6 units at speed 2 use up 2 of 6 each second and take 3.
        var timeAtSpeedOne = Vector2.Distance(Master.Position, move.TargetPos);
        Animation.Play(Gait, true, move.IsQuickMove ? NpcClip.Quick : 1);
        Master.Actor.FaceToPosition(move.TargetPos);
        _moveController.MoveTo(move.TargetPos, timeAtSpeedOne, true, move.Finished);
    }

    public override void OnTick(float deltaTime)
    {
        if (_moveController.IsMoving)
            _moveController.Tick(deltaTime * Master.CalcFinalAttr(_speed)); // which may change on the way
        else
            Master.Actor.ChangeToIdleState();
        Master.OnMoved();
    }

    public override void OnExit() => _moveController.Stop();
}
