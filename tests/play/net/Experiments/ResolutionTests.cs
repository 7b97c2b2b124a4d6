/*
 * Tests the pure parts of the experiment code, without a running game: choosing a group from the
 * default configuration, merging two configurations and shortening the tag. Resolve builds a
 * configuration from experiments and layers and evaluates it for one fixed player, with id 123,
 * country GB and version 1.10. Json allows single quotes in the test data, and other test classes
 * borrow it.
 */
using System.Text.Json.Nodes;
using ABTest.Helper;

namespace Tolvan.Play.Tests.Experiments;

public sealed class ResolutionTests
{
    private const string Groups = "'value':[{'tag':'a|','value':1},{'tag':'b|','value':[2]}]";

    [Theory]
    [InlineData("exp_published", "b|", "{'abTestTag':'b|','data':{'k':[2]}}")]
    [InlineData("exp_published", "c|", "{'abTestTag':'','data':{'k':1}}")]
    [InlineData("exp_finish", "b|", "{'abTestTag':'','data':{'k':1}}")]
    public void TheIdsBucketChoosesTheGroupOfARunningExperiment(string state, string bucket47, string expected)
    {
        // Id 123 falls into bucket 47, and only that entry differs from the rest. The b| group
        // therefore proves that exactly this bucket was read; an unknown group or a finished
        // experiment gives the first value and an empty tag.
        var buckets = string.Join(',', Enumerable.Range(0, 100).Select(i => i == 47 ? $"'{bucket47}'" : "'a|'"));

        Assert.Equal(Json(expected), Resolve(
            $"{{'key':'k','layer_id':'layer_a','event':'{state}',{Groups}}}",
            $"{{'id':'other','buckets':[]}},{{'id':'layer_a','buckets':[{buckets}]}}"));
    }

    /// <summary>
    /// A country list beats none, and a shorter one beats a longer one; at equal length the first
    /// stays. Countries are case-sensitive. Versions compare by number, so 1.9.5 admits 1.10, while
    /// 1.10.0 already counts as newer and shuts it out.
    /// </summary>
    [Theory]
    [InlineData("", "'boundary':{'countries':['GB','DE']},", 2)]
    [InlineData("'boundary':{'countries':['GB']},", "", 1)]
    [InlineData("'boundary':{'countries':['GB','DE']},", "'boundary':{'countries':['GB']},", 2)]
    [InlineData("'boundary':{'countries':['GB','DE']},", "'boundary':{'countries':['FR','GB']},", 1)]
    [InlineData("'boundary':{'countries':['GB']},", "'boundary':{'countries':[]},", 1)]
    [InlineData("", "'boundary':{'countries':[]},", 2)]
    [InlineData("", "'boundary':{'countries':['gb']},", 1)]
    [InlineData("'version':'1.10.0',", "", 2)]
    [InlineData("'version':'1.11',", "", 2)]
    [InlineData("'version':'1.9.5',", "", 1)]
    [InlineData("'version':'1.10',", "", 1)]
    public void OfTwoExperimentsForAKeyTheNarrowestThatAdmitsThePlayerHolds(string first, string second, int winner)
    {
        var config = Resolve(
            $"{{{first}'key':'k','value':[{{'value':1}}]}},{{{second}'key':'k','value':[{{'value':2}}]}}");

        Assert.Equal(winner, (int)JsonNode.Parse(config)!["data"]!["k"]!);
    }

    /// <summary>
    /// One bad experiment throws instead of being skipped: no values, an unknown layer, a boundary
    /// without countries or a version that is no number.
    /// </summary>
    [Theory]
    [InlineData("{'key':'k','value':[]}")]
    [InlineData("{'key':'k','layer_id':'none','event':'exp_published'," + Groups + "}")]
    [InlineData("{'key':'k','boundary':{}," + Groups + "}")]
    [InlineData("{'key':'k','version':'1.x'," + Groups + "}")]
    public void AFaultyExperimentEndsTheResolution(string experiment) =>
        Assert.ThrowsAny<Exception>(() => Resolve(experiment));

    /// <summary>
    /// Arrays are appended, duplicates included: [1] and [1,2] give [1,1,2]. Keys differ by case,
    /// and a value of another kind replaces the old one.
    /// </summary>
    [Fact]
    public void MergingJoinsObjectsAndArraysAndNullReplacesNothing() => Assert.Equal(
        Json("{'o':{'a':1,'b':3,'A':4},'list':[1,1,2],'kept':5,'kind':[6],'new':null}"),
        ABTestConfigHelper.MergeConfig(
            Json("{'o':{'a':1,'b':2},'list':[1],'kept':5,'kind':{}}"),
            Json("{'new':null,'o':{'b':3,'A':4},'list':[1,2],'kept':null,'kind':[6]}")));

    /// <summary>
    /// The limit is 36 characters including the closing bar. 35 digits fit with it; with 36 the bar
    /// moves to the rest, which otherwise reads |||.
    /// </summary>
    [Theory]
    [InlineData("", "|", "|||")]
    [InlineData("b_1||a_2", "a_2|b_1|", "|||")]
    [InlineData("12345678901234567890123456789012345", "12345678901234567890123456789012345|", "|||")]
    [InlineData("123456789012345678901234567890123456", "123456789012345678901234567890123456", "|")]
    public void TheTagIsSortedAndCutToAUserProperty(string groups, string tag, string rest)
    {
        var config = ABTestConfig.Parse(Json($"{{'abTestTag':'{groups}','data':{{}}}}"));

        Assert.Equal((tag, rest), (config.Tag, config.TagPlus));
    }

    /// <summary>
    /// Replaces every apostrophe, so test data cannot contain one inside a value.
    /// </summary>
    internal static string Json(string text) => text.Replace('\'', '"');

    private static string Resolve(string experiments, string layers = "") =>
        ParseDefaultConfig.GetConfig(Json($"{{'layers':[{layers}],'params':[{experiments}]}}"), "123", "GB", "1.10");
}
