/*
 * Parses small JSON bodies into Sample and compares all its fields as one line of text. The
 * initial values of the fields show which of them were left alone.
 */
using OrvoGame.ABTest;
using static Tolvan.Play.Tests.Experiments.ResolutionTests;

namespace Tolvan.Play.Tests.Experiments;

public sealed class BindingTests : PlayTest
{
    [Theory]
    [InlineData("'n':2.5,'b':1,'list':[4,'5'],'s':5,'gated':1", "2 True 4+5 5 0", null)]
    [InlineData("'n':'7','b':'TRUE','list':null,'s':{'a':1}", "7 True  {\"a\":1} 0", null)]
    [InlineData("'b':true", "-1 True  - 0", "Cannot parse property name = n")]
    [InlineData("'n':1,'list':'none','s':'x'", "1 False  x 0", "Parse property exception (list)")]
    [InlineData("'n':1,'b':'yes','s':'x'", "1 False  - 0", "ABTestData Parse Error: ")]
    [InlineData("'n'", "-1 False  - 0", "ABTestData Parse Error: ")]
    public void TheGameConvertsWhatItCan(string members, string expected, string? error)
    {
        // Has to be announced before the parsing that raises it. The cases differ in what an error
        // costs: a bad list still lets the text after it through, while a bad flag leaves the text
        // at "-".
        if (error is not null)
            Player.ExpectError(error);
        var bound = ConfigParser.ParseData<Sample>(Json($"{{{members}}}"));
        Assert.Equal(
            expected, $"{bound.Number} {bound.Flag} {string.Join('+', bound.List)} {bound.Text} {bound.Gated}");
    }

    private sealed class Sample
    {
        [ABTest("n", false), MinVersion("0.0.1")] public int Number = -1;
        [ABTest("b")] public bool Flag = false;
        [ABTest("list")] public int[] List = [];
        [ABTest("s")] public string Text = "-";
        /// <summary>
        /// The first case sends 1 for this and still expects 0, as the required version is out of
        /// reach.
        /// </summary>
        [ABTest("gated"), MinVersion("99.0.0")] public int Gated = 0;
    }
}
