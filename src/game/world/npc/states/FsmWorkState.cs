using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.World.Element;

namespace OrvoGame.World.Npc;

/// <summary>
/// Work on a thing. The worker steps aside to a free spot at its front as it begins, so that it hides neither the
/// thing nor its fellows.
/// </summary>
internal abstract class FsmWorkState(BaseNpc master, string clip, AssetUri sound) : FsmBaseState(master)
{
    private const float StepSpeed = 4;

    /// <summary>From the middle of a thing of one tile.</summary>
    private static readonly Vector2[] Spots =
        [new(-0.85f, -0.2f), new(0.85f, -0.2f), new(-0.4f, -0.6f), new(0.4f, -0.6f)];

    private readonly MoveController _step = new(master);
    private Vector2 _middle;
    private float _audioTime;

    public override void OnEnter(NpcEvent? message)
    {
        var element = (ElementMainEntity)Master.Work.GetContract()!.Applicant;
        var size = element.Location.Size;
        _middle = element.Position + MatrixUtil.TileToWorldVector(new Vector2(size.X - 1, size.Y - 1) / 2);
        var spot = FindSpot((size.X + size.Y) / 2f);
        Master.Action.WorkSpot = spot;
        Master.Actor.FaceToPosition(spot);
        Animation.Play(NpcClip.Move, true, NpcClip.Quick);
        _step.MoveTo(spot, Vector2.Distance(Master.Position, spot) / StepSpeed, true, OnSpot);
    }

    public override void OnTick(float deltaTime)
    {
        _step.Tick(deltaTime);
        if (_step.IsMoving || (_audioTime -= deltaTime) > 0)
            return;
        _audioTime += 1;
        AudioManager.PlaySound(sound);
    }

    public override void OnExit()
    {
        _step.Stop();
        Master.Action.WorkSpot = null;
        Master.OnMoved();
    }

    /// <summary>The emptiest; of those, the nearest at the sides.</summary>
    private Vector2 FindSpot(float scale) => Spots
        .Select(spot => _middle + spot * scale)
        .MinBy(spot => (
            Master.GetLayer().Matcher.Count(other => other.Action.WorkSpot == spot),
            -spot.Y,
            Vector2.Distance(Master.Position, spot)));

    private void OnSpot()
    {
        Master.OnMoved();
        Master.Actor.FaceToPosition(_middle);
        Animation.Play(clip, true);
        _audioTime = NpcClip.FirstStroke;
    }
}
