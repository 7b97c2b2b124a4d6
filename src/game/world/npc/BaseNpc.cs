using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoGame.Config;
using OrvoGame.Config.World;
using OrvoGame.Helper;
using OrvoGame.UI.World;
using OrvoGame.World.Work;
using Resource;

namespace OrvoGame.World.Npc;

/// <summary>A worker or an enemy. Its modules hold its numbers, its looks, its way, its job and its mind.</summary>
public sealed class BaseNpc : WorldBaseEntity
{
    internal const int LastWorkerRace = 100;

    private readonly NpcLayer _layer;
    private readonly OrderedDictionary<Type, NpcBaseModule> _modules = [];

    /// <param name="attributes">By <see cref="NpcAttrIndex"/>.</param>
    public BaseNpc(string name, SceneObject trans, NpcLayer layer, BaseNpcInfo info, float[] attributes)
        : base(name, trans)
    {
        _layer = layer;
        Info = info;
        Config = ConfigManager.Npc[info.ID]!;
        CalculateMaxEndurance();
        Data = AttachModule(new NpcDataModule(this, attributes));
        Actor = AttachModule(new NpcActorModule(this));
        Action = AttachModule(new NpcActionModule(this));
        Work = AttachModule(new NpcWorkModule(this));
        AI = AttachModule(new NpcAIModule(this));
        Actor.ChangeToIdleState();
    }

    public BaseNpcInfo Info { get; }

    public NpcCfgLine Config { get; }

    public NpcDataModule Data { get; }

    public NpcActorModule Actor { get; }

    public NpcActionModule Action { get; }

    public NpcWorkModule Work { get; }

    public NpcAIModule AI { get; }

    public int NpcID => Info.ID;

    public int UniqueID => Info.UniqueID;

    public string NpcName => Info.Name;

    public int ChainID => Config.ChainID;

    public int Race => Config.Race;

    public int Level => Config.Level;

    public bool IsEnemy => Race > LastWorkerRace;

    public short MaxHp => (short)Config.Hp;

    public byte CurEndurance => Info.Endurance;

    public byte MaxEndurance { get; private set; }

    /// <summary>Used up by a merge and gone from the save, though it is still seen on its way there.</summary>
    public bool IsMerging { get; internal set; }

    /// <summary>What it leaves behind, as id, count, id, count; null as long as it lives.</summary>
    internal int[]? DeathReward { get; private set; }

    public GameWorld GetWorld() => _layer.GetWorld();

    public NpcLayer GetLayer() => _layer;

    /// <summary>The tile that it stands on, which may lie outside the map.</summary>
    public Vector2Int GetMapPosition() => _layer.GetTileIndexWithWorldPos(Position);

    public float CalcFinalAttr(NpcAttrIndex index) => Data.Attr.CalcFinalValue(index);

    public bool IsFsmState(FsmStateName state) => Actor.IsFsmState(state);

    public void CalculateMaxEndurance() =>
        MaxEndurance = (byte)Math.Min(TalentHelper.CalculateNpcEnduranceLimit(Config.Endurance), byte.MaxValue);

    protected override SceneObject TouchTarget => FindChild("base")!;

    /// <summary>There is one of each type: the first stays, and is returned.</summary>
    public T AttachModule<T>(T module)
        where T : NpcBaseModule
    {
        _modules.TryAdd(typeof(T), module);
        return GetModule<T>()!;
    }

    public T? GetModule<T>()
        where T : NpcBaseModule => (T?)_modules.GetValueOrDefault(typeof(T));

    public void DetachModule<T>()
        where T : NpcBaseModule
    {
        if (_modules.Remove(typeof(T), out var module))
            module.Dispose();
    }

    /// <summary>A module may attach or detach others, or be the end of it.</summary>
    public override void Tick(float deltaTime)
    {
        for (var i = 0; i < _modules.Count && IsAlive; i++)
            _modules.GetAt(i).Value.Tick(deltaTime);
    }

    public override void Dispose()
    {
        foreach (var module in _modules.Values)
            module.Dispose();
        base.Dispose();
    }

    /// <summary>The chosen one drops everything and waits, unless it is tired: to bed it goes all the same.</summary>
    public void Focus(bool enabled)
    {
        Actor.Highlight(enabled);
        AI.EnableAI(!enabled || Work.IsTired());
        if (!enabled)
            return;
        Work.PushCarry(true);
        Actor.ChangeToIdleState();
    }

    public void PopSelf() => _layer.PopNpc(this);

    public void OnMoved() => Info.Position = Position;

    public override void OnDamage(WorldDamageData damage)
    {
        if (DeathReward is not null)
            return;
        Info.DecHp(damage.Value);
        if (Info.Hp <= 0)
        {
            Die(damage.IsForce);
            return;
        }
        Actor.PlayEffect(ResDefine.SfxCombat.EffAttackHit);
        GetWorld().TipsSys.OpenTips<WorldHpTipsUI>(this, 0, Actor.Height)?.RefreshInfo(Info.Hp, MaxHp);
    }

    /// <summary>Calls a worker to fight it.</summary>
    public override void OnDoubleClick()
    {
        if (!Data.IsState(NpcState.BeAttack))
            return;
        var state = GetWorld().WorkSys.PublishOrder(new WorkOrderDescriptor(this, WorkContentType.Attack, true));
        WorldHelper.ShowWorkPublishStateToast(state, Position + Actor.Top);
        if (state != WorkPublishState.Succeed)
            return;
        Actor.PlayEffect(ResDefine.SfxCombat.EffBattleStart);
        AudioManager.PlaySound(Configure.Audio.World.CallNpcUri);
    }

    /// <summary>Whoever stands lower is nearer.</summary>
    protected override float GetZOrder(Vector2 position) => Math.Clamp(position.Y / Host.Screen.Height, -1, 1) + 1;

    private void Die(bool isForce)
    {
        DeathReward = Config.DeadReward?.GetResultIdList() ?? [];
        GetWorld().TipsSys.CloseTips(this);
        Analyzer.CoreEntity.Death(Race, NpcID, isForce);
        Analyzer.CoreEntity.DeathGain(Race, NpcID, isForce, DeathReward);
        EventManager.SendGuarded(new NpcDeadEvent(this));
    }
}
