/*
 * Reports a click on a push message under act_push, as groupId_key.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class ActPush
    {
        private const string Name = "act_push";

        public static void Click(string groupId, string key) => Send(Name, "click", $"{groupId}_{key}");
    }
}
