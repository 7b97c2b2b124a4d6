using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Helper;
using OrvoGame.Player.Talent;
using OrvoGame.World.Element;

namespace OrvoGame.World.Npc;

/// <summary>The workers and enemies of the open world, and their shots.</summary>
public sealed class NpcLayer : WorldBaseLayer
{
    /// <summary>Drawn for a new one until nobody else here has it.</summary>
    private const int MostNames = 8;

    private readonly NpcLayerInfo _info;
    private readonly List<BaseNpc> _npcList = [];
    private readonly List<Vector2Int> _arrivals = [];
    private readonly Subscriptions _events = new();
    private BaseNpc? _focusNpc;

    public NpcLayer(GameWorld world)
        : base(WorldLayerType.Npc, world)
    {
        _info = world.GetNpcLayerInfo();
        TouchController = new NpcTouchController(this);
        Matcher = new NpcMatcher(_npcList);
        BulletSys = new BulletSystem(this);
        _events.On<NpcMoveEvent>(OnNpcEvent);
        _events.On<NpcCollectEvent>(OnNpcEvent);
        _events.On<NpcBuildEvent>(OnNpcEvent);
        _events.On<NpcAttackEvent>(OnNpcEvent);
        _events.On<NpcDeadEvent>(OnNpcEvent);
        _events.On<TalentStateChangedEvent>(OnTalentChanged);
        _events.On<PushElementEvent>(OnThingArrived);
    }

    public NpcTouchController TouchController { get; }

    public BulletSystem BulletSys { get; }

    public NpcMatcher Matcher { get; }

    internal NpcTurns Turns { get; } = new();

    /// <summary>For developers: each says what it is doing.</summary>
    public bool NpcStatesIsShow { get; private set; }

    public override void Generate()
    {
        foreach (var info in _info.NpcInfoList)
            PushNpc(info, false, false);
    }

    public override void Tick(float deltaTime)
    {
        base.Tick(deltaTime);
        BulletSys.Tick(deltaTime);
        ClearArrivals();
    }

    public override void Dispose()
    {
        // Before any is gone: a new sleeper makes the houses let others out.
        foreach (var npc in _npcList)
            npc.Work.ImmediatelyRunSleepWork();
        _events.Dispose();
        BulletSys.Dispose();
        TouchController.Dispose();
        base.Dispose();
        _npcList.Clear();
    }

    /// <summary>With the next id and, as well as it goes, a name of its own; not yet in the save.</summary>
    public BaseNpcInfo CreateNpcInfo(int npcID, Vector2 position)
    {
        var info = new BaseNpcInfo(_info.CreateUniqueID(), npcID, position);
        for (var tries = 0; tries < MostNames && _info.NpcInfoList.Exists(other => other.Name == info.Name); tries++)
            info.Name = MiscHelper.RandomName();
        return info;
    }

    public void AddNpcToArchive(BaseNpcInfo info) => _info.AddNpc(info);

    public void DeleteNpcFromArchive(BaseNpcInfo info) => _info.RemoveNpc(info);

    public BaseNpc? PushNpc(int npcID, Vector2 position, bool isNew) =>
        PushNpc(CreateNpcInfo(npcID, position), isNew, true);

    /// <summary>Around the place; returns the first of them.</summary>
    public BaseNpc? PushNpcList(int npcID, int npcCount, Vector2 position, bool isNew)
    {
        BaseNpc? first = null;
        for (var i = 0; i < npcCount; i++)
        {
            var npc = PushNpc(npcID, position + MathHelper.RandCircle(npcCount * 0.05f), isNew);
            first ??= npc;
        }
        return first;
    }

    /// <summary>Null when its row or its template is missing.</summary>
    /// <param name="isNeedSave">False for a new one that is booked already, with all that it brings the camp.</param>
    public BaseNpc? PushNpc(BaseNpcInfo info, bool isNew, bool isNeedSave)
    {
        if (WorldFactory.CreateNpc(this, info) is not { } npc)
            return null;
        _entityList.Add(npc);
        _npcList.Add(npc);
        if (isNew && isNeedSave)
        {
            _info.AddNpc(info);
            NpcDataHandler.Give(_world, npc.Config);
        }
        EventManager.SendGuarded(new PushNpcEvent(npc, isNew));
        npc.Data.SetState((NpcState)npc.Config.State);
        AttachNpc(npc, info.Position);
        TouchController.Register(npc);
        EventManager.SendGuarded(new ActiveNpcEvent(npc, true));
        if (isNew)
            Welcome(npc);
        return npc;
    }

    /// <summary>Out of the world and out of the save.</summary>
    public void PopNpc(BaseNpc? npc)
    {
        if (npc is not { IsAlive: true })
            return;
        _info.RemoveNpc(npc.Info);
        npc.Work.PushCarry(true);
        EventManager.SendGuarded(new ActiveNpcEvent(npc, false));
        LetGo(npc);
        DetachNpc(npc);
        _entityList.Remove(npc);
        _npcList.Remove(npc);
        EventManager.SendGuarded(new PopNpcEvent(npc));
        WorldFactory.DeleteEntity(npc);
        if (!npc.IsMerging)
            NpcDataHandler.TakeBack(_world, npc.Config);
    }

    public void AttachNpc(BaseNpc npc, Vector2 position)
    {
        npc.IsAttachLayer = true;
        npc.Position = position;
        npc.OnMoved();
        EventManager.SendGuarded(new AttachNpcEvent(npc));
    }

    /// <summary>It stays in the world and goes on ticking.</summary>
    public void DetachNpc(BaseNpc npc)
    {
        npc.IsAttachLayer = false;
        npc.Action.StopMove();
        npc.Action.TargetEntity = null;
        EventManager.SendGuarded(new DetachNpcEvent(npc));
    }

    public BaseNpc? GetFocusNpc() => _focusNpc;

    /// <summary>False when nothing changes.</summary>
    public bool SetFocusNpc(BaseNpc? npc)
    {
        if (npc == _focusNpc)
            return false;
        _focusNpc?.Focus(false);
        _focusNpc = npc;
        if (npc is not null)
        {
            npc.Focus(true);
            _world.GetElementLayer().SetFocusElement(null);
            _world.GetLootOrbLayer().SetFocusOrb(null);
            AudioManager.PlaySound(Configure.Audio.World.FocusUri);
        }
        EventManager.SendGuarded(new NpcFocusEvent(npc));
        return true;
    }

    /// <summary>Sends the chosen worker there, or lets go of it where there is no land.</summary>
    public override bool OnTileClick(Vector2Int tilePos)
    {
        if (_focusNpc is not { } npc)
            return false;
        var isSent = _world.HasData(tilePos);
        if (isSent)
        {
            npc.Work.StopWork();
            npc.Action.MoveTo(GetWorldPosition(tilePos), npc.CalcFinalAttr(NpcAttrIndex.Radius), true, true, null);
            WorldHelper.PlayMoveEffect(tilePos);
        }

        SetFocusNpc(null);
        return isSent;
    }

    /// <summary>The layer's own list, oldest first.</summary>
    public List<BaseNpc> GetNpcList() => _npcList;

    public int GetNpcCount() => _npcList.Count;

    public int GetNpcCarryItemCount() => Matcher.Count(static npc => npc.Work.IsCarrying());

    /// <summary>Also when there is none.</summary>
    public bool IsAllNpcSleep() => _npcList.TrueForAll(static npc => npc.Work.IsSleeping);

    public int GetTotalEndurance() => _npcList.Sum(static npc => npc.CurEndurance);

    /// <summary>While the world stands still they stop in their tracks and look about.</summary>
    public void Hold(bool isHeld)
    {
        foreach (var npc in _npcList)
            npc.Actor.Animation.Hold(isHeld && !npc.IsFsmState(FsmStateName.Idle) && !IsStepping(npc));
    }

    /// <summary>Only for those who step off what they have put down, or go where the player sent them.</summary>
    public void TickSteps(float deltaTime)
    {
        foreach (var npc in _npcList)
            if (IsStepping(npc))
                npc.Tick(deltaTime);
    }

    public void EnableAutoWork(bool enabled)
    {
        foreach (var npc in _npcList)
            npc.Work.CanAutoWork = enabled;
    }

    public void SwitchAllNpcStatesIsShow()
    {
        NpcStatesIsShow = !NpcStatesIsShow;
        foreach (var npc in _npcList)
            npc.Actor.SwitchNpcStates();
    }

    /// <summary>The player neither holds it any more nor can take it again.</summary>
    internal void LetGo(BaseNpc npc)
    {
        TouchController.UnRegister(npc);
        if (npc == _focusNpc)
            SetFocusNpc(null);
    }

    private static bool IsStepping(BaseNpc npc) => npc.Action.IsForceMove && !npc.Work.IsValidContract();

    private static void OnNpcEvent(NpcEvent message)
    {
        if (message.Master.IsAlive)
            message.Master.Actor.Fsm.OnEvent(message);
    }

    private void OnThingArrived(PushElementEvent message)
    {
        if (message is { IsNew: true, Master.Location.Size: var size } && size == Vector2Int.One)
            _arrivals.Add(message.Master.Location.Position);
    }

    /// <summary>Whoever stands idly where something small has landed would hide it.</summary>
    private void ClearArrivals()
    {
        foreach (var tile in _arrivals)
            foreach (var npc in _npcList)
                if (npc is { IsEnemy: false, IsAttachLayer: true } && npc != _focusNpc && NpcHelper.CheckIdle(npc)
                    && npc.GetMapPosition() == tile && !npc.Work.IsValidContract())
                    npc.Action.StepOff(tile);
        _arrivals.Clear();
    }

    private void Welcome(BaseNpc npc)
    {
        NpcDataHandler.ShowPoints(_world, npc);
        npc.Actor.Popup();
        NpcHelper.ShowNpcTalk(npc, Configure.Npc.TalkType.New);
        if (npc.IsEnemy)
            AudioManager.PlaySound(Configure.Audio.Npc.EnemyAppear);
    }

    private void OnTalentChanged(TalentStateChangedEvent message)
    {
        if (message.Type != TalentType.NpcEnduranceMaxValueCount)
            return;
        foreach (var npc in _npcList)
            npc.CalculateMaxEndurance();
    }
}
