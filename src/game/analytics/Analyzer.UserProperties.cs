/*
 * Holds the property names as constants, so that callers share one spelling. The text is what
 * counts, and its style varies between abTestTag and ads_ab_test.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    /// <summary>Names of the user properties that the services set.</summary>
    public static class UserProperties
    {
        public const string ABTEST_GOURP_ID = "abTestGroupId";
        public const string ABTEST_LANGUAGE = "abTestLanguage";
        public const string AB_TEST_TAG_KEY = "abTestTag";
        public const string AB_TEST_TAG_PLUS_KEY = "abTestTagPlus";
        public const string ADS_AB_TEST = "ads_ab_test";
    }
}
