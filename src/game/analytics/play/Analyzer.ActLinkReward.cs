/*
 * Reports link rewards under act_link_reward: origin, success and failure by error number.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class ActLinkReward
    {
        private const string Name = "act_link_reward";

        public static void From(string linkId) => Send(Name, "from", $"{linkId}");

        public static void Success(string linkId) => Send(Name, "success", $"{linkId}");

        /// <summary>
        /// Shares its action with the overload above, so only the added fields tell them apart:
        /// "abc" against "abc_120_5".
        /// </summary>
        public static void Success(string linkId, int elementId, int count) =>
            Send(Name, "success", $"{linkId}_{elementId}_{count}");

        public static void Fail(int err) => Send(Name, "fail", $"{err}");
    }
}
