/*
 * Plays one scripted session twice from fixed seeds, ending in twelve random fumbles, and demands
 * equal lists of recorded frames. Chance that escapes the seeds shows up as a difference.
 */
using Tolvan.Play.Rough;

namespace Tolvan.Play.Tests.Camp;

public sealed class SamePlayTests
{
    [Fact]
    public void TheSameFingersGiveTheSameFramesEveryTime()
    {
        var (first, second) = (Play(), Play());

        // Guards the comparison below, which a recorder storing one unchanging picture would pass
        // as well.
        Assert.NotEqual(first[0], first[^1]);
        Assert.Equal(first, second);
    }

    private static List<string> Play()
    {
        const int Log = 2000101;
        using var player = new TestPlayer(seed: 7);
        var at = Stage.Lawn(player);
        Stage.Put(Log, at, at + new Vector2Int(2, 0), at + new Vector2Int(2, 1));
        Stage.Hatch(1011, at + new Vector2Int(-2, 2));
        var recorder = new SceneObject("Recorder").Add<FrameRecorder>();

        player.Drag(at, at + new Vector2Int(2, 0));
        player.Drag(new Vector2(360, 400), new Vector2(200, 600), 10);
        player.Wait(1);
        player.Tap("NavigationUI/NavShop");
        player.Wait(0.5f);
        player.Drag(new Vector2(360, 300), new Vector2(360, 600), 10);
        player.Type(Key.Escape);
        // The hands take a seed of their own; it must be as fixed as the player's.
        var hands = new RoughHands(player, seed: 7);
        for (var i = 0; i < 12; i++)
            hands.Fumble();
        return recorder.Frames;
    }
}
