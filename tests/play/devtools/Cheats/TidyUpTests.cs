/*
 * Checks the M key, which gathers like things and merges them. Small layouts on a lawn show where
 * things go and how many come out; a crowded camp shows that hurried repeats lose nothing. That
 * last test keeps its own account from the merge events and compares it with what is owned after a
 * restart.
 */
using OrvoFramework.Core.Event;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.Quib;
using OrvoGame.World.Element;

namespace Tolvan.Play.Tests;

public sealed class TidyUpTests : CheatTest
{
    /// <summary>Workers that hatch on the way may build it into a house.</summary>
    private const int Plot = 9900989;

    private readonly Vector2Int _middle;

    public TidyUpTests() => _middle = Stage.Lawn(Player);

    [Fact]
    public void TheSecondGoesAboveTheFirstAndPushesAsideWhatLiesThere()
    {
        // Two seeds are too few to merge, so they are only brought together. The sprout lies on
        // the tile above the first, where the second must go, and has to make way without being
        // lost.
        Stage.Put(Seed, At(-3, 0), At(3, 3));
        Stage.Put(Sprout, At(-3, 1));
        Player.Type(Key.M);
        Player.Wait(1);
        Assert.Equal([At(-3, 0), At(-3, 1)], Stage.TilesOf(Seed));
        Assert.Equal(1, CountOf(Sprout));
    }

    /// <summary>
    /// Three seeds make one sprout and five make two. Four leave one seed over, and ten make four,
    /// as two fives do.
    /// </summary>
    [Theory]
    [InlineData(3, 1, 0)]
    [InlineData(5, 2, 0)]
    [InlineData(4, 1, 1)]
    [InlineData(10, 4, 0)]
    public void ScatteredThingsMergeAsOneGroup(int count, int sprouts, int seeds)
    {
        // Combos are off so that the sprouts stay to be counted: the four from ten seeds could
        // merge on.
        PlayerManager.SettingSys.SetMergeCombo(false);
        // Columns are -3, -1, 1 and 3, with rows two apart, so no two seeds touch. The tenth, i =
        // 9, lies at (-1, 1).
        Stage.Put(Seed, [.. Enumerable.Range(0, count).Select(i => At(i % 4 * 2 - 3, i / 4 * 2 - 3))]);
        Player.Type(Key.M);
        Player.WaitUntil(() => CountOf(Sprout) > 0);
        Assert.Equal((sprouts, seeds), (CountOf(Sprout), CountOf(Seed)));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ThePlayersWayOfMergingComesBackEvenAfterAnError(bool isOverlay)
    {
        PlayerManager.SettingSys.SetOverlayMerge(isOverlay);
        Stage.Put(Seed, At(-3, 0), At(3, 3));
        var record = HomeManager.GetWorldInfo().ElementInfo;
        var things = record.ElementInfoList;
        // A missing list makes the merge throw midway. It is put back before the last check, so
        // the world is whole again.
        record.ElementInfoList = null;
        Assert.Throws<NullReferenceException>(AutoMergeSystem.AutoMerge);
        record.ElementInfoList = things;
        Assert.Equal(isOverlay, SettingSystem.IsOn(PlayerPrefsKey.KeyOverlay));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AFullCampIsTidiedAgainAndAgainAndLosesNothing(bool hasNoFreeTile)
    {
        FullCamp.Build(Player);
        // Works on a copy, because the workers leave the list as they go.
        foreach (var worker in Stage.Workers.ToArray())
            worker.PopSelf();

        foreach (var tile in Stage.World.Tiles)
            if (hasNoFreeTile && Stage.Elements.IsEmptyPosition(tile))
                Stage.Put(Seed, tile);
        var before = Stage.Things.Count;
        // What must be owned at the end; Book adjusts it with each merge from here on.
        var due = Stage.Census(HomeManager.GetWorldInfo());
        EventManager.Register<MergeElementEvent>(Book);
        // The short waits bring the next key while the last tidying may still be under way; the
        // long ones let it finish.
        foreach (var seconds in new[] { 0.1f, 0.3f, 2, 6 })
        {
            Player.Type(Key.M);
            Player.Wait(seconds);
        }

        EventManager.UnRegister<MergeElementEvent>(Book);
        // At least a quarter of the things must have merged away: from 101, 75 may be left.
        Assert.InRange(Stage.Things.Count, 1, before * 3 / 4);
        Player.Restart();
        var owned = Stage.Census(HomeManager.GetWorldInfo());
        // Only a shortage counts as a loss, since things may be gained on the way.
        Assert.DoesNotContain(due, entry => entry.Key != Plot && owned.GetValueOrDefault(entry.Key) < entry.Value);

        void Book(MergeElementEvent merge)
        {
            // Three seeds merged into a sprout take 3 from the seeds and add 1 to the sprouts.
            due[merge.ElementID] = due.GetValueOrDefault(merge.ElementID) - merge.MergeList.Count;
            merge.MergeResultList.ForEach(id => due[id] = due.GetValueOrDefault(id) + 1);
        }
    }

    private Vector2Int At(int x, int y) => _middle + new Vector2Int(x, y);
}
