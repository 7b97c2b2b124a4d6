/*
 * Turns the lines of one solution into a Solution, with faults going to the report. Read hands
 * each step line to ReadStep, which cuts off a closing `until` or `times` and leaves the rest to
 * ReadVerb. That matches the words against one pattern per form and fills the Step through
 * WithPlace, WithTarget and WithThing. Null means failure all the way up: the helpers pass it on,
 * and only Read turns it into an error, so one report covers the whole line.
 */
using Tolvan.Content.Building;

namespace Tolvan.Content.Maps;

/// <summary>
/// Reads a solution: a line <c>solution 1 3</c> with its stars, and a line for each step. Things go by their signs.
/// <code>
/// merge 5 m [at 3,4]       carry m to 3,4       tap m       double-tap m       mend m
/// catch m [at 3,4]         pull m to 3,4        wait 10     leave m     use m     go on
/// pop [m at 3,4]           walk m between 3,4 and 5,6
/// </code>
/// Where a thing is wanted, <c>3,4</c> means the one on that tile. A step may end with <c>3 times</c>, or with
/// <c>until</c> and <c>5 m</c>, <c>no m</c>, <c>4 free</c>, <c>2 glims</c>, <c>star 1</c> or <c>awake 3,4</c>.
/// </summary>
internal sealed class SolutionReader(Dictionary<char, int> things, Report report)
{
    /// <summary>
    /// Only the text of the error message. ReadVerb doesn't look at it, so a new verb has to go
    /// into both.
    /// </summary>
    private const string Verbs =
        "merge, carry, walk, tap, double-tap, mend, catch, pull, pop, wait, leave, use or go on";

    /// <summary>
    /// The lines must hold at least the head. Steps are read before it, so their faults are
    /// reported even when the stars are wrong. A faulty step is left out but doesn't make the
    /// result null.
    /// </summary>
    public Solution? Read(IReadOnlyList<(string Row, Place Place)> lines)
    {
        var steps = new List<Step>();
        // The `else` below belongs to the inner `if`: lines that are blank or only a comment are
        // passed over without an error.
        foreach (var (row, place) in lines.Skip(1))
            if (TextLine.WithoutComment(row).Trim() is { Length: > 0 } text)
                if (ReadStep(text, place) is { } step)
                    steps.Add(step);
                else
                    report.Error(place, $"no step of a solution ({Verbs}), or an unknown thing: {text}");
        var (head, at) = lines[0];
        // The first word is dropped unread, so the head must have one.
        if (ReadStars(Words(TextLine.WithoutComment(head))[1..]) is { } stars)
            return new Solution(stars, steps, at);
        report.Error(at, "the stars that it wins wanted, as in `solution 1 3`");
        return null;
    }

    private static string[] Words(string text) => text.Split(' ', StringSplitOptions.RemoveEmptyEntries);

    /// <summary>
    /// One bad word spoils all: `1 3` gives [1, 3], but `1 4` becomes [1, 0] and so null.
    /// </summary>
    private static int[]? ReadStars(string[] words)
    {
        var stars = Array.ConvertAll(words, static word => word is "1" or "2" or "3" ? word[0] - '0' : 0);
        return stars.Contains(0) ? null : stars;
    }

    private Step? ReadStep(string text, Place place)
    {
        var words = Words(text);
        var step = new Step(default, text, place);
        // Until has to be set before ReadVerb runs, since a bare `wait` is only taken with it. The
        // index must be above 0 because a verb comes first. `merge 5 m 3 times` leaves `merge 5 m`
        // and Times 3, while Text keeps the whole line.
        if (Array.IndexOf(words, "until") is > 0 and var end)
        {
            if (ReadCondition(words[(end + 1)..]) is not { } condition)
                return null;
            (words, step) = (words[..end], step with { Until = condition });
        }
        else if (words is [.. var rest, var number, "times"] && int.TryParse(number, out var times))
        {
            (words, step) = (rest, step with { Times = times });
        }

        return ReadVerb(step, words);
    }

    /// <summary>
    /// The patterns fix the number of words, so a word too many ends in null, as does a merge of
    /// fewer than 3. `walk m between 3,4 and 5,6` puts 3,4 into From and 5,6 into To.
    /// </summary>
    private Step? ReadVerb(Step step, string[] words) => words switch
    {
        ["merge", var number, var sign, .. var rest] when int.TryParse(number, out var count) && count >= 3 =>
            WithThing(WithPlace(step with { Verb = Verb.Merge, Count = count }, "at", rest), sign),
        ["carry", var what, "to", var to] =>
            WithTarget(WithPlace(step with { Verb = Verb.Carry }, "to", ["to", to]), what),
        ["walk", var sign, "between", var from, "and", var to] when Tile(from) is { } end =>
            WithThing(WithPlace(step with { Verb = Verb.Walk, From = end }, "and", ["and", to]), sign),
        ["tap", var what] => WithTarget(step with { Verb = Verb.Tap }, what),
        ["double-tap", var what] => WithTarget(step with { Verb = Verb.DoubleTap }, what),
        ["mend", var what] => WithTarget(step with { Verb = Verb.Mend }, what),
        ["catch", var sign, .. var rest] => WithThing(WithPlace(step with { Verb = Verb.Catch }, "at", rest), sign),
        ["pull", var sign, "to", var to] =>
            WithThing(WithPlace(step with { Verb = Verb.Pull }, "to", ["to", to]), sign),
        ["pop"] => step with { Verb = Verb.Pop },
        ["pop", var sign, "at", var to] =>
            WithThing(WithPlace(step with { Verb = Verb.Pop }, "at", ["at", to]), sign),
        ["wait"] when step.Until is not null => step with { Verb = Verb.Wait },
        ["wait", var number] when int.TryParse(number, out var seconds) =>
            step with { Verb = Verb.Wait, Count = seconds },
        ["leave", var sign] => WithThing(step with { Verb = Verb.Leave }, sign),
        ["use", var sign] => WithThing(step with { Verb = Verb.Use }, sign),
        ["go", "on"] => step with { Verb = Verb.GoOn },
        _ => null,
    };

    /// <summary>
    /// `5 m` asks for at least 5 and `no m` gives a count of 0. A sign is a single character, so
    /// `free` and `glims` can't be taken for one.
    /// </summary>
    private Condition? ReadCondition(string[] words) => words switch
    {
        ["star", var number] when ReadStars([number]) is [var star] => new Condition(ConditionKind.Star, star),
        ["awake", var text] when Tile(text) is { } tile => new Condition(ConditionKind.Awake, Tile: tile),
        ["no", var sign] when Thing(sign) is { } thing => new Condition(ConditionKind.Things, 0, thing),
        [var number, "free"] when int.TryParse(number, out var free) => new Condition(ConditionKind.FreeTiles, free),
        [var number, "glims"] when int.TryParse(number, out var glims) => new Condition(ConditionKind.Glims, glims),
        [var number, var sign] when int.TryParse(number, out var count) && Thing(sign) is { } thing =>
            new Condition(ConditionKind.Things, count, thing),
        _ => null,
    };

    /// <summary>
    /// No words at all leave To null, which makes the place optional for merge and catch.
    /// </summary>
    private static Step? WithPlace(Step step, string preposition, string[] words) => words switch
    {
        [] => step,
        [var word, var text] when word == preposition && Tile(text) is { } tile => step with { To = tile },
        _ => null,
    };

    /// <summary>
    /// A tile is tried first and sets From, with Thing left at 0; otherwise the word must be a
    /// sign. The two can't clash, as a tile takes at least three characters.
    /// </summary>
    private Step? WithTarget(Step? step, string what) =>
        Tile(what) is { } tile ? step is null ? null : step with { From = tile } : WithThing(step, what);

    /// <summary>
    /// Takes a null step too, so that a bad place found by WithPlace isn't lost.
    /// </summary>
    private Step? WithThing(Step? step, string sign) =>
        step is not null && Thing(sign) is { } thing ? step with { Thing = thing } : null;

    private int? Thing(string sign) => sign.Length == 1 && things.TryGetValue(sign[0], out var thing) ? thing : null;

    private static (int, int)? Tile(string text) =>
        text.Split(',') is [var left, var top] && int.TryParse(left, out var x) && int.TryParse(top, out var y)
            ? (x, y)
            : null;
}
