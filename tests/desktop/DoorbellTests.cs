namespace Tolvan.Desktop.Tests;

public sealed class DoorbellTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("tolvan-doorbell-").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Theory]
    [InlineData("tolvan://open/link?link_id=\u00e9gg", "tolvan://open/link?link_id=\u00e9gg")]
    [InlineData("", "")]
    public async Task WhoRunsHearsASecondStartOnce(string argument, string heard)
    {
        var (inside, outside) = (new Doorbell(_folder), new Doorbell(_folder));
        var ring = Task.Run(() => outside.Ring([argument], static () => false));
        string[]? arguments;
        while ((arguments = inside.Answer()) is null)
            await Task.Delay(10);
        Assert.Equal([heard], arguments);
        Assert.True(await ring);
        Assert.Null(inside.Answer());
    }

    [Fact]
    public async Task TwoStartsOneAfterTheOtherAreBothHeard()
    {
        var first = Task.Run(() => new Doorbell(_folder).Ring(["a"], static () => false));
        while (Directory.GetFiles(_folder, "*.start").Length == 0)
            await Task.Delay(10);
        var second = Task.Run(() => new Doorbell(_folder).Ring(["b"], static () => false));
        await Task.Delay(200);
        var heard = new List<string>();
        for (; heard.Count < 2; await Task.Delay(10))
            heard.AddRange(new Doorbell(_folder).Answer() ?? []);
        Assert.Equal(["a", "b"], heard);
        Assert.True(await first && await second);
    }

    [Fact]
    public async Task AFloodOfWordsOnlyWakesIt()
    {
        var ring = Task.Run(() => new Doorbell(_folder).Ring([new string('x', 1 << 20)], static () => false));
        string[]? arguments;
        while ((arguments = new Doorbell(_folder).Answer()) is null)
            await Task.Delay(10);
        Assert.Empty(arguments);
        Assert.True(await ring);
    }

    [Theory]
    [InlineData(false, 0.1)]
    [InlineData(true, 60)]
    public void WhereNobodyAnswersOrTheGameHasJustEndedNothingIsLeft(bool hasEnded, double patience)
    {
        var doorbell = new Doorbell(_folder) { Patience = TimeSpan.FromSeconds(patience) };
        Assert.False(doorbell.Ring(["tolvan://open/link?link_id=a"], () => hasEnded));
        Assert.Empty(Directory.GetFiles(_folder));
    }
}
