using OrvoFramework.Core.Event;
using OrvoFramework.Extend;
using OrvoGame.Config;
using OrvoGame.Helper;
using OrvoGame.UI.Level;
using OrvoGame.World;
using OrvoGame.World.Element;
using OrvoGame.World.Mission;

namespace OrvoGame.Level;

/// <summary>
/// Says so, once a visit, when what is left on an isle can't reach its goal any more. It looks after things have gone,
/// as soon as the world is calm. Starting over from there costs no energy the first time.
/// </summary>
internal sealed class DeadEnd : IDisposable
{
    private readonly GameWorld _world;
    private readonly Outlook _outlook;
    private readonly Subscriptions _events = new();
    private bool _mayBeOne;

    public DeadEnd(GameWorld world)
    {
        _world = world;
        _outlook = new Outlook(world);
        _mayBeOne = !CanWin;
        _events.On<PopElementEvent>(_ => _mayBeOne = true);
        _events.On<MergeElementEvent>(_ => _mayBeOne = true);
        _events.On<ClickProduceEvent>(_ => _mayBeOne = true);
        _events.On<PopNpcEvent>(_ => _mayBeOne = true);
        _events.On<LootOrbFocusEvent>(_ => _mayBeOne = true);
    }

    public bool IsTold { get; private set; }

    public bool CanWin => Goal is not { } goal || _outlook.CanReach(goal);

    private MissionInfo? Goal => _world.MissionSys.GetMission(0);

    public void Tick()
    {
        if (!_mayBeOne || IsTold || !_world.IsCalm)
            return;
        _mayBeOne = false;
        if (CanWin)
            return;
        IsTold = true;
        LevelManager.GetCurrentMapItemInfo()!.GiveFreeStart();
        Tell(Goal!);
    }

    public void Dispose() => _events.Dispose();

    private static void Tell(MissionInfo goal)
    {
        var wanted = ConfigManager.Element.GetKeyList().Concat(ConfigManager.Npc.GetKeyList()).First(goal.Means);
        var missing = goal.CollectMaxCount - goal.CollectCurCount;
        var why = Lang.Get(goal.Type == MissionType.AutoProduce ? TextId.NobodyDoesTheWork : TextId.GoalOutOfReach)
            .Format(WorldHelper.GetElementOrNpcName(wanted), missing);
        var price = StartOver.IsFree ? TextId.FreshStartIsFree : TextId.FreshStartCosts;
        StartOver.Ask(
            TextId.IsleIsStuck, $"{why}\n{Lang.Get(price)}",
            WorldHelper.GetElementOrNpcIconUri(wanted));
    }
}
