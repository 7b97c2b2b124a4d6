/*
 * Drives the visible side of a unit: its state machine, skeleton, carried icon, name label and
 * short motions. The constructor looks up the child objects by fixed paths, so the template must
 * have them. Popup and Gather share one motion slot and the bounce of a load has its own, so a new
 * motion abandons only the last one in its slot. Going idle is shared with the action module, and
 * each of the two calls the other.
 */
using OrvoFramework.Core.Motion;
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Helper;
using Resource;

namespace OrvoGame.World.Npc;

/// <summary>All that is seen of it.</summary>
public sealed class NpcActorModule : NpcBaseModule
{
    private readonly SceneObject _base;
    private readonly SpriteRenderer _carried;
    private readonly float _carriedSize;
    private BaseMotion? _motion;
    private BaseMotion? _carryMotion;

    public NpcActorModule(BaseNpc master)
        : base(master)
    {
        _base = master.FindChild("base")!;
        _carried = master.GetComponent<SpriteRenderer>("base/element")!;
        // Read before any bounce changes the scale, so that CarryPop knows the size to settle at.
        _carriedSize = _carried.Object.LocalScale.X;
        Animation = new NpcAnimation(_base.Get<Skeleton>()!);
        Fsm = new BaseFsm(master);
        var label = master.GetComponent<Label>("Canvas/Name")!;
        label.Text = master.NpcName;
        // The head is taken to be where the name hangs: a label offset of 150 gives a height of
        // 1.5.
        Height = label.Object.Rect!.AnchoredPosition.Y * 0.01f;
        // Asked first, so that a unit gets the states script only when the layer shows it.
        if (master.GetLayer().NpcStatesIsShow)
            SwitchNpcStates();
    }

    public BaseFsm Fsm { get; }

    public NpcAnimation Animation { get; }

    /// <summary>From its feet to the top of its head.</summary>
    public float Height { get; }

    public Vector2 Top => new(0, Height);

    public Vector2 Middle => Top / 2;

    /// <summary>It hangs on the player's finger.</summary>
    public bool IsLifted { get; private set; }

    public bool IsFsmState(FsmStateName state) => Fsm.GetStateName() == state;

    public override void Tick(float deltaTime) => Fsm.Tick(deltaTime);

    /// <summary>Tells the state machine, each time the animation comes to its event.</summary>
    /// <returns>The id to unregister it by.</returns>
    public uint RegisterMsg(string animation, string eventName, NpcMsgCode code) =>
        Animation.RegisterMsg(animation, eventName, code, Fsm.OnMsgCode);

    /// <summary>The dying are not called back.</summary>
    public void ChangeToIdleState()
    {
        if (!Master.IsAlive || IsFsmState(FsmStateName.Dead))
            return;
        // The state must change before StopMove, which calls this method while the state is still
        // Move. The other way round, the two would call each other without end.
        Fsm.ChangeToState(FsmStateName.Idle, null);
        Master.Action.StopMove();
        Master.Action.TargetEntity = null;
    }

    public override void Dispose()
    {
        MotionManager.Abandon(_motion);
        Fsm.Dispose();
    }

    public void FaceToPosition(Vector2 target)
    {
        // From its own position there is no direction to take, so it keeps the one it has.
        if (target != Master.Position)
            Animation.SetDirection(NpcHelper.CalcDirection(Master.Position, target));
    }

    public void Highlight(bool enabled)
    {
        Master.SetActive("highlight", enabled);
        Master.SetActive("Canvas", enabled);
    }

    /// <summary>Its name would cover what it is held over.</summary>
    public void Lift(bool isLifted)
    {
        // Putting it down doesn't bring the name back; Highlight does that.
        IsLifted = isLifted;
        if (isLifted)
            Master.SetActive("Canvas", false);
    }

    /// <summary>Empty hands for an id that is no element.</summary>
    public void ShowCarry(int elementID)
    {
        var icon = WorldHelper.GetElementIconUri(elementID);
        _carried.Object.SetActive(icon is not null);
        if (icon is null)
            return;
        SpriteHelper.ReplaceSprite(_carried, icon);
        // A new load may come while the last one still bounces, and two motions would pull at the
        // same scale.
        MotionManager.Abandon(_carryMotion);
        _carryMotion = MotionManager.ExecuteMotion(_carried.Object, NpcMotions.CarryPop(_carriedSize));
    }

    /// <summary>Once, on its middle.</summary>
    public void PlayEffect(AssetUri uri) => SfxManager.PlayParticleSfx(Master, uri, position: Middle);

    /// <summary>A worker that stands about jumps for joy.</summary>
    public void Cheer()
    {
        if (!Master.IsEnemy && IsFsmState(FsmStateName.Idle))
            Animation.Play(NpcClip.Joy, false);
    }

    public void Popup() => Run(_base, NpcMotions.Popup(Animation.Size, OnBorn));

    /// <summary>It is at its place, and its picture gets there a moment later.</summary>
    public void SlideFrom(Vector2 place, float time)
    {
        // Master stands at its new place already, so the picture is set back by the difference: at
        // (5, 2), coming from (3, 2), it starts at (-2, 0) and slides to zero.
        _base.LocalPosition = new Vector3(place - Master.Position, 0);
        Tween.On(_base).Move(Vector3.Zero, time);
    }

    /// <summary>
    /// Moves the whole unit and not just its picture, so the center is given in the space of the
    /// unit's parent.
    /// </summary>
    public void Gather(Vector2 center, Action finished) =>
        Run(Master.GetTransform(), NpcMotions.Gather(Master.GetTransform().LocalPosition, center, finished));

    /// <summary>
    /// Adds the script at the first call; later calls only bring it in line with the layer's
    /// switch.
    /// </summary>
    public void SwitchNpcStates()
    {
        var script = Master.GetTransform().GetOrAdd<NpcStatesScript>();
        script.Master = Master;
        script.Enabled = Master.GetLayer().NpcStatesIsShow;
    }

    private void Run(SceneObject target, BaseMotion motion)
    {
        MotionManager.Abandon(_motion);
        _motion = MotionManager.ExecuteMotion(target, motion);
    }

    private void OnBorn()
    {
        // Popup grows the figure with a positive X, which turns one that looks left; this puts
        // back the sign of its direction.
        Animation.ResetScale();
        var uri = Master.IsEnemy ? ResDefine.SfxWorld.EffEnemySpawn : ResDefine.SfxWorld.EffNpcMerge;
        EngineHelper.AddSortingOrder(SfxManager.PlayParticleSfx(Master, uri, position: new Vector2(0, 0.5f)), 10);
        Cheer();
    }
}
