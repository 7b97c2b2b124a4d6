namespace OrvoGame;

public static partial class Configure
{
    public static class Quest
    {
        public const int REWARD_ELEMENT = 9000000;

        /// <summary>A text.</summary>
        public const int REWARD_NAME = TextId.SurveyGift;

        /// <summary>The questionnaire, unless an A/B test names another.</summary>
        public static string URL => Deployment.Get("QUESTIONNAIRE_URL");
    }
}
