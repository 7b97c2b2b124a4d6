using OrvoGame.Config;
using OrvoGame.UI;
using OrvoGame.World.Element;

namespace OrvoGame.World.Npc;

/// <summary>Rules for the workers of the open world: merging, strolling, who has to rest, what to say.</summary>
public static partial class NpcHelper
{
    private static readonly Vector2Int[] Directions =
        [new(0, 1), new(0, -1), new(-1, 0), new(1, 0), new(-1, 1), new(-1, -1), new(1, 1), new(1, -1)];

    private static readonly int[] Greetings = [.. Enumerable.Range(7200, 5), .. Enumerable.Range(46151, 10)];

    private static readonly int[] WorkSongs = [.. Enumerable.Range(7205, 6), .. Enumerable.Range(7260, 12)];
    private static readonly int[] Musings = [.. Enumerable.Range(7211, 15), .. Enumerable.Range(7230, 24)];

    /// <summary>Of each kind, what is still to be said before any of it comes again.</summary>
    private static readonly Dictionary<int[], List<int>> Unsaid = [];

    private static int _lastSaid;

    private static GameWorld World => WorldManager.GetWorld()!;

    /// <summary>Three or five of a kind; a fourth stays as it is.</summary>
    public static void MergeNpc(List<BaseNpc>? npcList, Vector2 centerPos)
    {
        if (npcList is { Count: > 2 })
            new NpcMerge(npcList, centerPos).Run();
    }

    /// <summary>Null when there is no land to walk on. The larger the camp, the farther they stray from it.</summary>
    public static Vector2? FindWanderingPos()
    {
        if (World.UnlockSys.FindNpcWanderTile() is not { } tile)
            return null;
        var offset = GetWanderMoveOffset(World.GetFogLayer().GetUnlockChunkCount());
        var step = Host.Random.Pick(Directions);
        return World.GetTileWorldPosWithIndex(new Vector2Int(tile.X + step.X * offset, tile.Y + step.Y * offset));
    }

    public static int GetWanderMoveOffset(int openChunks) => openChunks switch
    {
        < 9 => 0,
        < 36 => 1,
        _ => 2,
    };

    /// <summary>Enemies go for things; workers go for enemies before things.</summary>
    public static WorldBaseEntity? FindTarget(BaseNpc npc)
    {
        var things = npc.GetWorld().GetElementLayer().Matcher;
        return npc.IsEnemy
            ? things.AnyWithState(ElementState.BeAttackByEnemy)
            : (WorldBaseEntity?)npc.GetLayer().Matcher.AnyWithState(NpcState.BeAttack)
            ?? things.AnyWithState(ElementState.BeAttack);
    }

    /// <summary>Without those who are on their way to rest.</summary>
    public static int GetNotRestAndSleepNpcCount() =>
        World.GetNpcLayer().Matcher.Count(static npc => !npc.Work.IsIndoors())
        - World.BuildSys.HouseContainer.GetTotalReadyNpcCount();

    public static bool NpcNeedRest() => GetNotRestAndSleepNpcCount() > ConfigManager.CoreData.maxNpcCountInCamp;

    public static bool NpcNeedOut() => GetNotRestAndSleepNpcCount() < ConfigManager.CoreData.maxNpcCountInCamp;

    /// <summary>Too many are out, and there is a house to go to.</summary>
    public static bool IsCrowded() => NpcNeedRest() && World.BuildSys.HouseContainer.HasHouse();

    /// <summary>
    /// Only the new ones always have something to say, unless another of the same hatching does so already.
    /// </summary>
    public static void ShowNpcTalk(BaseNpc npc, Configure.Npc.TalkType talkType)
    {
        var (percent, lines) = talkType switch
        {
            Configure.Npc.TalkType.New => (100, Greetings),
            Configure.Npc.TalkType.Work => (6, WorkSongs),
            Configure.Npc.TalkType.WorkForce => (16, WorkSongs),
            _ => (16, Musings),
        };
        if (!npc.IsEnemy && Host.Random.Range(0, 100) < percent
            && npc.GetLayer().Turns.Take(talkType == Configure.Npc.TalkType.New) is { } wait)
            ToastHelper.ShowNpcScene(npc.GetTransform(), npc.Actor.Top, Lang.Get(Draw(lines)), wait);
    }

    public static NpcDirection CalcDirection(Vector2 origin, Vector2 target) =>
        origin.X < target.X ? NpcDirection.Right : NpcDirection.Left;

    public static bool InRange(BaseNpc npc, Vector2 targetPos) =>
        Vector2.Distance(npc.Position, targetPos) <= npc.Action.CheckRange;

    public static bool InAttackRange(BaseNpc attacker, WorldBaseEntity target) =>
        Vector2.Distance(attacker.Position, target.Position) <= attacker.CalcFinalAttr(NpcAttrIndex.AttackRange);

    private static int Draw(int[] lines)
    {
        if (!Unsaid.TryGetValue(lines, out var left))
            Unsaid[lines] = left = [];
        if (left.Count == 0)
            left.AddRange(lines.Where(static line => line != _lastSaid));
        _lastSaid = Host.Random.Pick(left);
        left.Remove(_lastSaid);
        return _lastSaid;
    }
}
