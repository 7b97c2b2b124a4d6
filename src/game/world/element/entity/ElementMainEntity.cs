using OrvoFramework.Core.Event;
using OrvoGame.Helper;
using OrvoGame.World.Element.Entity;
using OrvoGame.World.Stone;

namespace OrvoGame.World.Element;

/// <summary>A thing on the map. It produces and answers to taps only while all of its land is unlocked.</summary>
public class ElementMainEntity : ElementBaseEntity
{
    private readonly ElementLayer _layer;
    protected readonly Subscriptions _events = new();
    private ElementBaseHandler? _handler;

    public ElementMainEntity(
        string name, SceneObject trans, ElementLayer layer, ElementInfo info, WorldLocation location)
        : base(name, trans, location, info.ElementID)
    {
        _layer = layer;
        Info = info;
        Actor = new ElementActor(this);
        Actor.Highlight(false, false);
    }

    public ElementInfo Info { get; }

    public bool IsUnlocked { get; private set; } = true;

    public bool IsFocus { get; private set; }

    /// <summary>On its way into a merge: spent already, though it is still seen and saved.</summary>
    public bool IsMerging { get; private set; }

    public ElementActor Actor { get; }

    public FissionItem? Fission { get; private set; }

    /// <summary>A tap on free land sends it there while it is chosen.</summary>
    public virtual bool CanBeSent => IsState(ElementState.Moved);

    protected override SceneObject LitPart => Actor.GetRenderTrans();

    public short MaxHp => (short)Cfg.Hp;

    public int Level => Cfg.Level;

    /// <summary>From its anchor to the middle of the tiles that it covers.</summary>
    public Vector2 MiddleOffset => MiscHelper.GetOffset(Location.Size);

    public Vector2 Middle => Position + MiddleOffset;

    /// <summary>In real seconds since the start.</summary>
    public double LastClickTime { get; private set; }

    /// <summary>The player gets something for a tap on it.</summary>
    public bool IsUseful => _handler?.IsUseful == true;

    /// <summary>The player is asked for a tap on it.</summary>
    public bool IsPointedAt { get; set; }

    public ElementLayer GetLayer() => _layer;

    public GameWorld GetWorld() => _layer.GetWorld();

    public StoneKind GetStoneKind() => GetWorld().GetStoneLayer().GetStoneKind(Location.Position);

    public bool NeedSellOrDestroyConfirm() => Level >= 5 || Kind is ElementKind.BuildHouse or ElementKind.BuildJar
        or ElementKind.Egg or ElementKind.Variant or ElementKind.CoinPile or ElementKind.WoodPile;

    public void SetUnlockState(bool isUnlock, bool isNew, bool fromMerge)
    {
        if (!IsAlive)
            return;
        IsUnlocked = isUnlock;
        Actor.EnableHSV(!isUnlock);
        Actor.EnableCollider(isUnlock);
        if (isUnlock)
        {
            SetState((ElementState)Cfg.State);
            InitializeFission();
            if (Fission?.GetClick() is null)
                GetTouchEntity()?.DoubleClickInterval = Host.Input.DoubleClickTime; // a nest counts slow taps one by one
            InitializeHandler(); // some use the element up at once
            if (IsAlive)
                OnPushLayer(isNew, fromMerge);
        }
        else
        {
            SetState((ElementState)Cfg.State & ElementState.Merge);
            DeleteFission();
            DeleteHandler();
        }

        Actor.PlayLoopSfx(isUnlock);
        Actor.ShowHome(Location.Position);
        EventManager.SendGuarded(new ActiveElementEvent(this, isUnlock, isNew));
    }

    public void InitializeFission()
    {
        if (IsUnlocked && Fission is null && Cfg.FissionID != 0)
            Fission = new FissionItem(this, Cfg.FissionID);
    }

    public void InitializeHandler()
    {
        if (!IsUnlocked || _handler is not null)
            return;
        _handler = ElementClasses.CreateHandler(this);
        _handler.OnAttach();
    }

    public void DeleteFission()
    {
        Fission?.Dispose();
        Fission = null;
    }

    public void DeleteHandler() => _handler = null;

    public void Focus(bool enabled)
    {
        IsFocus = enabled;
        Actor.Focus(enabled);
    }

    /// <summary>As a tap would; false when it is none, or more than the stores hold.</summary>
    public bool TakeMoney() => _handler?.TakeMoney() == true;

    public void PopSelf() => _layer.PopElement(this);

    public void MergePopSelf() => _layer.MergePopElement(this);

    public override void OnClick()
    {
        Analyzer.CoreEntity.Click(Kind, ElementID);
        _handler?.OnClick();
        LastClickTime = Host.Clock.RealSeconds;
        EventManager.SendGuarded(new ClickElementEvent(this));
    }

    public override void OnDoubleClick()
    {
        _handler?.OnDoubleClick();
        EventManager.SendGuarded(new DoubleClickElementEvent(this));
    }

    public override void OnDamage(WorldDamageData damage)
    {
        if (IsAlive && !IsMerging)
            ElementDamage.Take(this, damage);
    }

    public override void OnOffline(long seconds) => Fission?.OnOffline(seconds);

    public override void Tick(float deltaTime)
    {
        Fission?.Tick(deltaTime);
        Actor.Tick(deltaTime);
    }

    public override void Dispose()
    {
        _events.Dispose();
        Actor.Dispose();
        DeleteFission();
        DeleteHandler();
        base.Dispose();
    }

    /// <summary>From here on nothing else can get a yield out of it.</summary>
    internal void BeginMerge()
    {
        IsMerging = true;
        SetState(ElementState.Merge);
        DeleteFission();
        DeleteHandler();
        Actor.EnableCollider(false);
        GetTouchEntity()?.Enabled = false;
    }

    /// <summary>What is lifted passes in front of what stands.</summary>
    protected override float GetZOrder(Vector2 position) => IsAttachLayer
        ? _layer.GetZOrder(Location.Position)
        : _layer.GetZOrder(_layer.GetTileIndexWithWorldPos(position)) - 1;
}
