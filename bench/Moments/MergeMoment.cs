/*
 * Sets up and plays a chain of merges through real pointer input, and returns the worst of its
 * frames. Reset lays the things out around a middle tile, which Build chooses and Arrive finds
 * again from the things themselves. Play can be repeated only after another Reset, since it uses
 * the logs up.
 */
using OrvoFramework.Core.Event;
using OrvoGame.World;
using OrvoGame.World.Element;
using Tolvan.Engine;
using Tolvan.Play;

namespace Tolvan.Bench;

/// <summary>A log is taken up, carried and dropped on fourteen others, and their result merges on twice.</summary>
internal sealed class MergeMoment() : Moment("merge of 15 with a combo")
{
    private const int Log1 = 2000101;
    private const int Log2 = 2000201;
    private const int Log3 = 2000301;

    /// <summary>
    /// Where the carried log starts, seen from the middle.
    /// </summary>
    private static readonly Vector2Int Taken = new(-1, -1);

    private Vector2Int _middle;

    public override void Build(TestPlayer player)
    {
        _middle = Stage.Lawn(player);
        FullCamp.Build(player);
        Reset(player);
    }

    public override void Arrive(TestPlayer player)
    {
        // Reset puts the third logs one and two tiles left of the middle, so the rightmost one
        // plus 1 is the middle: with 10, they lie at 8 and 9.
        _middle = Stage.TilesOf(Log3).MaxBy(static tile => tile.X) + new Vector2Int(1, 0);
        player.LookAt(_middle);
    }

    public override double Play(TestPlayer player)
    {
        var merges = new List<MergeElementEvent>();
        EventManager.Register<MergeElementEvent>(merges.Add);
        var (from, to) = (TestPlayer.PlaceOf(_middle + Taken), TestPlayer.PlaceOf(_middle));
        double[] frames =
        [
            WorstFrame(player, 0.1f, () => Host.Input.OnPress(0, PointerButton.Left, from)),
            WorstFrame(player, 0.1f, () => Host.Input.OnMove(0, (from + to) / 2)),
            WorstFrame(player, 0.3f, () => Host.Input.OnMove(0, to)),
            WorstFrame(player, 2, () => Host.Input.OnRelease(0, PointerButton.Left, to)),
        ];
        // Delegates of the same method and list are equal, so this removes the handler registered
        // above.
        EventManager.UnRegister<MergeElementEvent>(merges.Add);
        // The first merge must take all 15 logs, and the third must be the combo's third step.
        Demand(merges is [{ MergeList.Count: 15 }, _, { DepthIndex: 3 }, ..], $"There were {merges.Count} merges.");
        return frames.Max();
    }

    public override void Reset(TestPlayer player)
    {
        // The combo's gift would lie over the things.
        var orbs = Stage.World.GetLootOrbLayer();
        orbs.GetLootOrbList().ForEach(orbs.PopLootOrb);
        foreach (var tile in new WorldLocation(_middle - new Vector2Int(3, 3), new Vector2Int(8, 7)))
            Stage.Elements.GetMainElement(tile)?.PopSelf();
        // Any other third log in the camp would mislead Arrive.
        Stage.Things.FindAll(static thing => thing.ElementID == Log3).ForEach(static thing => thing.PopSelf());
        // Of 3 by 5 = 15 tiles, the corner's log goes to the starting place instead: 14 lie
        // together and one is carried. The middle stays empty for the drop.
        foreach (var tile in new WorldLocation(_middle + new Vector2Int(1, -2), new Vector2Int(3, 5)))
            Stage.Put(Log1, tile == _middle + new Vector2Int(3, 2) ? _middle + Taken : tile);
        Stage.Put(Log2, _middle + new Vector2Int(0, 1), _middle + new Vector2Int(0, 2));
        Stage.Put(Log3, _middle - new Vector2Int(1, 0), _middle - new Vector2Int(2, 0));
        player.Wait(1);
    }
}
