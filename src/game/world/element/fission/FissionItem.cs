using OrvoFramework;
using OrvoFramework.Core.Log;
using OrvoFramework.Game;
using OrvoGame.Config;
using OrvoGame.Config.World;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.World.Npc;
using OrvoGame.World.Stone;

namespace OrvoGame.World.Element;

/// <summary>
/// All the ways in which an element produces. Those of its main way are counted, and in the end it turns into its
/// successor.
/// </summary>
public sealed class FissionItem : IDisposable
{
    private const int UntilTapsRunOut = -1;
    private const int NearRadius = 2;

    /// <summary>More of them wait in their burrows, so that who looks away for a while isn't overrun.</summary>
    private const int MostGrumblesAbout = 8;

    private readonly FissionCfgLine _line;
    private readonly ElementLayer _layer;
    private readonly ClickProducer? _click;
    private readonly CollectProducer? _collect;
    private readonly AutoProducer? _auto;
    private readonly TimeProducer? _timed;
    private bool _isEnd;

    public FissionItem(ElementMainEntity master, int fissionID)
    {
        Master = master;
        _layer = master.GetLayer();
        _line = ConfigManager.Fission[fissionID] ?? throw new OrvoException($"can't find fission {fissionID}");
        if (Shrink < 1)
            master.Actor.ShrinkNoAnimation(MathF.Pow(Shrink, GetFissionCount()));
        if ((_line.ClickProducer ?? _line.ClickKindProducer) is not null)
            _click = new ClickProducer(this, _line);
        if ((_line.CollectProducer ?? _line.CollectKindProducer) is not null)
            _collect = new CollectProducer(this, _line);
        if ((_line.AutoProducer ?? _line.AutoKindProducer) is not null)
            _auto = new AutoProducer(this, _line);
        if (FissionType == FissionType.Time)
            _timed = new TimeProducer(this, _line.Count);
        if (_line.Count == UntilTapsRunOut)
            OLogger.OInfo(
                "<color=#00FF33>Random Click Fission Item</color> ClickCount:{0}", GetClickRemainCount());
    }

    public ElementMainEntity Master { get; }

    public FissionType FissionType => _line.Type;

    /// <summary>The ground where it gives more; none when all are the same to it.</summary>
    public StoneKind Home => _line.Kind;

    public bool IsAtHome => Home != StoneKind.None && Home == GetStoneKind();

    /// <summary>Its ground, when that can be seen elsewhere on the map.</summary>
    public StoneKind Longing =>
        !IsAtHome && Master.GetWorld().GetStoneLayer().IsSeen(Home) ? Home : StoneKind.None;

    /// <summary>Where it lies it gives nothing at all.</summary>
    public bool IsIdle =>
        _click?.GetProducer() is null && _collect?.GetProducer() is null && _auto?.GetProducer() is null;

    /// <summary>Taps come back as long as one is left: this one ends it.</summary>
    public bool IsAtLastTap =>
        _line.Count == UntilTapsRunOut && GetClickFissionInterval() > 0 && GetClickRemainCount() == 1;

    private bool CanRest => !_line.RestsAtHomeOnly || IsAtHome;

    private float Shrink => 1 - _line.Shrink;

    private bool IsUsedUp => FissionType switch
    {
        FissionType.Time => _click?.IsEmpty == true, // why wait for the end of its time?
        FissionType.Click when _line.Count == UntilTapsRunOut => GetFissionCount() > 0 && GetClickRemainCount() < 1,
        _ => GetFissionCount() > 0 && GetFissionCount() >= _line.Count,
    };

    public void Tick(float deltaTime)
    {
        if (_isEnd)
            return;
        _click?.Tick(deltaTime);
        // In the player's hand or on its way into a merge it must not turn into something else.
        if (!Master.IsAttachLayer)
            return;
        // It was saved while it shrank away.
        if (IsUsedUp)
            OnFissure();
        _auto?.Tick(deltaTime);
        if (CanRest)
            _timed?.Tick(deltaTime);
    }

    /// <summary>What has become due meanwhile comes with the next tick.</summary>
    public void OnOffline(long seconds)
    {
        _click?.OnOffline(seconds);
        if (CanRest)
            _timed?.Pass(seconds);
    }

    public void Dispose() => _isEnd = true;

    /// <summary>Produces once; null when nothing came of it.</summary>
    /// <param name="skipPush">The caller takes the product along.</param>
    /// <param name="isForce">The player asked for it.</param>
    public WeightItem? Process(FissionType type, bool skipPush, bool isForce)
    {
        if (_isEnd || GetProducer(type) is not { } producer)
            return null;
        var ground = GetStoneKind();
        Analyzer.CoreEntity.Fission(type, Master.ElementID, isForce, ground);
        if (producer.Calculate() is not { } item || (!skipPush && !Dispatch(type, producer, item)))
            return null;
        producer.OnProduce();
        if (type == FissionType)
            CountMainProduction();
        Analyzer.CoreEntity.FissionGain(type, Master.ElementID, isForce, ground, item.ID, item.Count);
        if (IsUsedUp)
            OnFissure();
        if (type == FissionType.Click)
            ElementFeedback.PlayTapEffect(Master);
        else if (type == FissionType.Auto)
            AudioManager.PlaySound(Configure.Audio.World.AutoFissionUri);
        return item;
    }

    /// <summary>Makes way for the successor, which waits in an orb when it finds no room.</summary>
    public void OnFissure()
    {
        if (_isEnd)
            return;
        _isEnd = true;
        if (_line.NextID == 0)
        {
            Master.Actor.Popdown(Master.PopSelf);
        }
        else
        {
            Master.PopSelf();
            _layer.PushElement(_line.NextID, Master.Location.Position, true, true)?.Actor.Popup(null);
        }
        Analyzer.CoreEntity.FissionNext(Master.ElementID, _line.NextID);
    }

    public ClickProducer? GetClick() => _click;

    public CollectProducer? GetCollect() => _collect;

    public int GetClickRemainCount() => Master.Info.ClickRemain;

    public void SetClickRemainCount(int count) => Master.Info.ClickRemain = count;

    public int GetFissionCount() => Master.Info.FissionCount;

    /// <summary>Seconds until a tap comes back; -1 when it takes no taps.</summary>
    public int GetClickFissionInterval() => _click?.GetInterval() ?? -1;

    public int GetAutoFissionInterval() => _auto?.GetInterval() ?? -1;

    public StoneKind GetStoneKind() => Master.GetStoneKind();

    private BaseProducer? GetProducer(FissionType type) => type switch
    {
        FissionType.Click => _click,
        FissionType.Collect => _collect,
        FissionType.Auto => _auto,
        _ => null,
    };

    private void CountMainProduction()
    {
        Master.Info.IncFissionCount();
        if (Shrink > 0)
            Master.Actor.Shrink(Shrink);
    }

    private int CountGrumbles() => Master.GetWorld().GetNpcLayer().GetNpcList().Count(static npc => npc.IsEnemy);

    private bool Dispatch(FissionType type, BaseProducer producer, WeightItem item)
    {
        if (WorldHelper.IsNpc(item.ID))
        {
            if (ConfigManager.Npc[item.ID]!.Race > BaseNpc.LastWorkerRace && CountGrumbles() >= MostGrumblesAbout)
                return false;
            var power = HomeManager.GetDragonPower();
            var first = Master.GetWorld().GetNpcLayer().PushNpcList(item.ID, item.Count, Master.Position, true);
            NpcDataHandler.ShowPowerGain(first, power);
            return true;
        }
        var product = ConfigManager.Element[item.ID]!;
        var radius = type == FissionType.Auto ? NearRadius : ElementLocater.FarRadius;
        if (_layer.Locater.FindRoom(Master.Location.Position, product.Size, radius) is not { } tile)
        {
            if (type == FissionType.Click)
                MiscHelper.ShowNoPlaceToast(ElementFeedback.Above(Master));
            return false;
        }
        // A light needs room beside its maker, but looks for dead land from there.
        if (product.Kind == ElementKind.BlessingValue && int.TryParse(product.Params, out var light))
            ElementBlessingValueHandler.Release(Master, product, light * item.Count);
        else
            _layer.PushElementList(item.ID, item.Count, tile, true, true, Master.Middle);
        producer.ResetInterval();
        return true;
    }
}
