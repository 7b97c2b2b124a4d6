/*
 * Sends the two events of a claim prompt through Send, with the bare id as text.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class TapConfirm
    {
        private const string Name = "tag_confirm";

        public static void Show(int id) => Send(Name, "show", $"{id}");

        public static void ClickClaim(int id) => Send(Name, "click_claim", $"{id}");
    }
}
