namespace Tolvan.Play.Tests;

public sealed class RegularTests() : PlayTest(new TestPlayer(isBeginner: true, isOnline: true, seed: 1))
{
    [Fact]
    public void TheFirstDayMakesACampAndEveryVisitBringsSomethingThatLasts()
    {
        var visits = new List<Standing>();

        new Regular(Player, seed: 1) { AfterVisit = () => visits.Add(Standing.Now()) }.LiveDay();

        Assert.All(visits.Zip(visits.Skip(1)), static pair => Assert.True(pair.Second.IsAheadOf(pair.First)));
        Assert.True(visits[^1] is { Areas: >= 8, Levels: >= 6, Workers: >= 10, Buildings: >= 4 }, $"{visits[^1]}");
    }
}
