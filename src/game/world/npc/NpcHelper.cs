using OrvoFramework.Game;
using OrvoGame.Config;
using OrvoGame.UI;

namespace OrvoGame.World.Npc;

/// <summary>Rules for the workers of the open world: merging, strolling, who has to rest, what to say.</summary>
public static partial class NpcHelper
{
    private static readonly Vector2Int[] Directions =
        [new(0, 1), new(0, -1), new(-1, 0), new(1, 0), new(-1, 1), new(-1, -1), new(1, 1), new(1, -1)];

    private static readonly int[] Greetings = [.. Enumerable.Range(7200, 5), .. Enumerable.Range(46151, 10)];

    /// <summary>Each is said once before any comes again.</summary>
    private static readonly List<int> GreetingsLeft = [];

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

    /// <summary>Without those who are on their way to rest.</summary>
    public static int GetNotRestAndSleepNpcCount() =>
        World.GetNpcLayer().Matcher.Count(static npc => !npc.Work.IsIndoors())
        - World.BuildSys.HouseContainer.GetTotalReadyNpcCount();

    public static bool NpcNeedRest() => GetNotRestAndSleepNpcCount() > ConfigManager.CoreData.maxNpcCountInCamp;

    public static bool NpcNeedOut() => GetNotRestAndSleepNpcCount() < ConfigManager.CoreData.maxNpcCountInCamp;

    /// <summary>Too many are out, and there is a house to go to.</summary>
    public static bool IsCrowded() => NpcNeedRest() && World.BuildSys.HouseContainer.HasHouse();

    /// <summary>Only the new ones always have something to say.</summary>
    public static void ShowNpcTalk(BaseNpc npc, Configure.Npc.TalkType talkType)
    {
        var isNew = talkType == Configure.Npc.TalkType.New;
        var (percent, firstText, lastText) = talkType switch
        {
            Configure.Npc.TalkType.New => (100, 0, 0),
            Configure.Npc.TalkType.Work => (6, 7205, 7210),
            Configure.Npc.TalkType.WorkForce => (16, 7205, 7210),
            _ => (16, 7211, 7215),
        };
        if (npc.IsEnemy || Host.Random.Range(0, 100) >= percent)
            return;
        var text = Lang.Get(isNew ? DrawGreeting() : Host.Random.Range(firstText, lastText + 1));
        var wait = isNew ? 1.5f : 0; // with the light that it brings
        ToastHelper.ShowNpcScene(npc.GetTransform(), npc.Actor.Top, text, wait);
    }

    public static NpcDirection CalcDirection(Vector2 origin, Vector2 target) =>
        origin.X < target.X ? NpcDirection.Right : NpcDirection.Left;

    public static bool InRange(BaseNpc npc, Vector2 targetPos) =>
        Vector2.Distance(npc.Position, targetPos) <= npc.Action.CheckRange;

    private static int DrawGreeting()
    {
        if (GreetingsLeft.Count == 0)
            GreetingsLeft.AddRange(Greetings);
        var greeting = Host.Random.Pick(GreetingsLeft);
        GreetingsLeft.Remove(greeting);
        return greeting;
    }
}
