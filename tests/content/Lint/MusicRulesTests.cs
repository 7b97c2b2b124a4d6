using Tolvan.Content.Lint.Rules;
using Tolvan.Content.Tables;

namespace Tolvan.Content.Tests;

public sealed class MusicRulesTests : IDisposable
{
    private readonly ContentFixture _content = new ContentFixture().With("bank/instruments.txt", "instrument sine");

    public void Dispose() => _content.Dispose();

    [Theory]
    [InlineData(40, 80, null)]
    [InlineData(40, 79, "repeats after 476 seconds")]
    [InlineData(41, 80, "has a melody in a shorter loop than its tune's longest (1)")]
    public void A_melody_returns_after_eight_minutes(int accompaniment, int second, string? fault)
    {
        _content.With("bank/music.bank", "event ui/click", "  sine : C5", "event music/m",
            $"  loop {accompaniment}", "  sine : C3", "  loop 40", "  sine times 1 : C5 D5",
            "  take", $"  loop {second}", "  sine times 1 : E5 D5");
        var report = new Report();
        new MusicRules(new TableSet(), report, _content.Folder).Check();
        Assert.Equal(fault is null ? [] : [$"content/bank/music.bank: music/m {fault}"],
            report.Errors.Select(error => error.Split([", so", ": its"], default)[0]));
    }
}
