/*
 * Binds the same annotated class through two JSON binders, ConfigParser.ParseData and
 * DefaultDataParser, to show how their tolerance differs. Each theory wraps its members in braces,
 * lets Json turn single quotes into double ones, and passes the binding to Check as a delegate.
 * Check announces the expected error first, because the binding itself provokes it, and then
 * compares all fields as one line. A field that a binder leaves alone shows up there with its
 * initial value.
 */
using ABTest.Parser;
using OrvoGame.ABTest;
using static Tolvan.Play.Tests.Experiments.ResolutionTests;
using GameKey = OrvoGame.ABTest.ABTestAttribute;
using PackageKey = ABTest.Parser.ABTestAttribute;

namespace Tolvan.Play.Tests.Experiments;

public sealed class BindingTests : PlayTest
{
    /// <summary>
    /// A list that cannot be converted costs only itself: s still becomes x. With 'b':'yes' the
    /// binding ends there, so n keeps its 1 while s stays at "-".
    /// </summary>
    [Theory]
    [InlineData("'n':2.5,'b':1,'list':[4,'5'],'s':5,'gated':1", "2 True 4+5 5 0", null)]
    [InlineData("'n':'7','b':'TRUE','list':null,'s':{'a':1}", "7 True  {\"a\":1} 0", null)]
    [InlineData("'b':true", "-1 True  - 0", "Cannot parse property name = n")]
    [InlineData("'n':1,'list':'none','s':'x'", "1 False  x 0", "Parse property exception (list)")]
    [InlineData("'n':1,'b':'yes','s':'x'", "1 False  - 0", "ABTestData Parse Error: ")]
    [InlineData("'n'", "-1 False  - 0", "ABTestData Parse Error: ")]
    public void TheGameConvertsWhatItCan(string members, string expected, string? error) =>
        Check(() => ConfigParser.ParseData<Sample>(Json($"{{{members}}}")), expected, error);

    /// <summary>
    /// 2 passes as True, but 2.5 is no int: Number stays -1 and the binding goes on to s. An array
    /// for the list ends it before s is read.
    /// </summary>
    [Theory]
    [InlineData("'n':3,'b':2,'s':'x','gated':1", "3 True  x 0", null)]
    [InlineData("'n':3,'b':false,'s':5", "3 False  - 0", "Cannot match type in property name = s(from ")]
    [InlineData("'n':2.5,'s':'x'", "-1 False  x 0", "Cannot match type in property name = n(from ")]
    [InlineData("'n':3,'list':[1],'s':'x'", "3 False  - 0", "ABTestData Parse Error: ")]
    public void TheClientTakesOnlyWhatFits(string members, string expected, string? error) =>
        Check(() => new DefaultDataParser().Parse<Sample>(Json($"{{'data':{{{members}}}}}")), expected, error);

    private void Check(Func<Sample> bind, string expected, string? error)
    {
        if (error is not null)
            Player.ExpectError(error);
        var bound = bind();
        Assert.Equal(
            expected, $"{bound.Number} {bound.Flag} {string.Join('+', bound.List)} {bound.Text} {bound.Gated}");
    }

    private sealed class NeverAttribute : CustomAbTestAttribute
    {
        public override bool IsAllow() => false;
    }

    private sealed class Sample
    {
        [GameKey("n", false), PackageKey("n", "", false), MinVersion("0.0.1")] public int Number = -1;
        [GameKey("b"), PackageKey("b", "", true)] public bool Flag = false;
        [GameKey("list"), PackageKey("list", "", true)] public int[] List = [];
        [GameKey("s"), PackageKey("s", "", true)] public string Text = "-";
        /// <summary>
        /// Needs version 99.0.0 and a condition that refuses, so the 1 supplied by the first case
        /// of both theories must leave 0.
        /// </summary>
        [GameKey("gated"), PackageKey("gated", "", true), MinVersion("99.0.0"), Never] public int Gated = 0;
    }
}
