using OrvoFramework.Core.Motion;
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Helper;
using Resource;

namespace OrvoGame.World.Npc;

/// <summary>All that is seen of it.</summary>
public sealed class NpcActorModule : IDisposable
{
    private readonly BaseNpc _master;
    private readonly BaseFsm _fsm;
    private readonly SceneObject _base;
    private readonly SpriteRenderer _carried;
    private readonly float _carriedSize;
    private BaseMotion? _motion;
    private BaseMotion? _carryMotion;

    public NpcActorModule(BaseNpc master)
    {
        _master = master;
        _base = master.FindChild("base")!;
        _carried = master.GetComponent<SpriteRenderer>("base/element")!;
        _carriedSize = _carried.Object.LocalScale.X;
        Animation = new NpcAnimation(_base.Get<Skeleton>()!);
        _fsm = new BaseFsm(master);
        var label = master.GetComponent<Label>("Canvas/Name")!;
        label.Text = master.NpcName;
        Height = label.Object.Rect!.AnchoredPosition.Y * 0.01f;
        if (master.GetLayer().NpcStatesIsShow)
            SwitchNpcStates();
    }

    public NpcAnimation Animation { get; }

    /// <summary>From its feet to the top of its head.</summary>
    public float Height { get; }

    public Vector2 Top => new(0, Height);

    public Vector2 Middle => Top / 2;

    /// <summary>It hangs on the player's finger.</summary>
    public bool IsLifted { get; private set; }

    public bool IsFsmState(FsmStateName state) => _fsm.GetStateName() == state;

    public void Tick(float deltaTime) => _fsm.Tick(deltaTime);

    public void OnEvent(NpcEvent message) => _fsm.OnEvent(message);

    /// <summary>The dying are not called back.</summary>
    public void ChangeToIdleState()
    {
        if (!_master.IsAlive || IsFsmState(FsmStateName.Dead))
            return;
        _fsm.ChangeToState(FsmStateName.Idle, null);
        _master.Action.StopMove();
    }

    public void Dispose()
    {
        MotionManager.Abandon(_motion);
        _fsm.Dispose();
    }

    public void FaceToPosition(Vector2 target)
    {
        if (target != _master.Position)
            Animation.SetDirection(NpcHelper.CalcDirection(_master.Position, target));
    }

    public void Highlight(bool enabled)
    {
        _master.SetActive("highlight", enabled);
        _master.SetActive("Canvas", enabled);
    }

    /// <summary>Its name would cover what it is held over.</summary>
    public void Lift(bool isLifted)
    {
        IsLifted = isLifted;
        if (isLifted)
            _master.SetActive("Canvas", false);
    }

    /// <summary>Empty hands for an id that is no element.</summary>
    public void ShowCarry(int elementID)
    {
        var icon = WorldHelper.GetElementIconUri(elementID);
        _carried.Object.SetActive(icon is not null);
        if (icon is null)
            return;
        SpriteHelper.ReplaceSprite(_carried, icon);
        MotionManager.Abandon(_carryMotion);
        _carryMotion = MotionManager.ExecuteMotion(_carried.Object, NpcMotions.CarryPop(_carriedSize));
    }

    /// <summary>Once, on its middle.</summary>
    public void PlayEffect(AssetUri uri) => SfxManager.PlayParticleSfx(_master, uri, position: Middle);

    /// <summary>A worker that stands about jumps for joy.</summary>
    public void Cheer()
    {
        if (!_master.IsEnemy && IsFsmState(FsmStateName.Idle))
            Animation.Play(NpcClip.Joy, false);
    }

    public void Popup() => Run(_base, NpcMotions.Popup(Animation.Size, OnBorn));

    public void Gather(Vector2 center, Action finished) =>
        Run(_master.GetTransform(), NpcMotions.Gather(_master.GetTransform().LocalPosition, center, finished));

    public void SwitchNpcStates()
    {
        var script = _master.GetTransform().GetOrAdd<NpcStatesScript>();
        script.Master = _master;
        script.Enabled = _master.GetLayer().NpcStatesIsShow;
    }

    private void Run(SceneObject target, BaseMotion motion)
    {
        MotionManager.Abandon(_motion);
        _motion = MotionManager.ExecuteMotion(target, motion);
    }

    private void OnBorn()
    {
        Animation.ResetScale();
        var uri = _master.IsEnemy ? ResDefine.SfxWorld.EffEnemySpawn : ResDefine.SfxWorld.EffNpcMerge;
        EngineHelper.AddSortingOrder(SfxManager.PlayParticleSfx(_master, uri, position: new Vector2(0, 0.5f)), 10);
        Cheer();
    }
}
