/*
 * Runs the music rules on one small tune, whose loop lengths and last note vary, and compares the
 * complaints with the expected one. Each faulty case differs from the sound first case in a single
 * value.
 */
using Tolvan.Content.Lint.Rules;
using Tolvan.Content.Tables;

namespace Tolvan.Content.Tests;

public sealed class MusicRulesTests : IDisposable
{
    private readonly ContentFixture _content = new ContentFixture().With("bank/instruments.txt", "instrument sine");

    public void Dispose() => _content.Dispose();

    /// <summary>
    /// A first loop of 41 outlasts the melody's 40, which breaks the rule on the longest loop.
    /// </summary>
    [Theory]
    [InlineData(40, 80, "D5", null)]
    [InlineData(40, 79, "D5", "repeats after 476 seconds")]
    [InlineData(41, 80, "D5", "has a melody in a shorter loop than its tune's longest (1)")]
    [InlineData(40, 80, "F#5", "has an F# or a G# (2)")]
    public void MusicWearsNobodyOut(int accompaniment, int second, string note, string? fault)
    {
        _content.With("bank/music.bank", "event ui/click", "  sine : C5", "event music/m",
            $"  loop {accompaniment}", "  sine : C3", "  loop 40", "  sine times 1 : C5 D5",
            "  take", $"  loop {second}", $"  sine times 1 : E5 {note}");
        var report = new Report();
        new MusicRules(new TableSet(), report, _content.Folder).Check();
        // Drops the explanation that follows the fault, so its wording may change freely.
        Assert.Equal(fault is null ? [] : [$"content/bank/music.bank: music/m {fault}"],
            report.Errors.Select(error => error.Split([", so", ": its", ", which"], default)[0]));
    }
}
