/*
 * Plays the real tables through with three seeds, to catch changes that make the game stall, drag
 * or rush.
 */
using Tolvan.Economy;

namespace Tolvan.Content.Tests.Economy;

public class PlayerTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void TheRealTablesKeepAPlayerGoingFor45Days(int seed)
    {
        var player = new Player(ContentFolder.Find(), seed);
        // The list makes each day be played just once; without it, every check below would play on
        // from where the last one stopped.
        var days = Enumerable.Range(0, 45).Select(_ => player.Play()).ToList();
        var curve = string.Join('\n', days);
        Assert.False(days.Any(day => day.IsStuck), curve);
        // The two bounds work as a pair: 34 areas by the last day, but not yet on the 21st.
        Assert.True(days[^1].Areas >= 34, curve);
        Assert.True(days[20].Areas <= 33, curve);
    }
}
