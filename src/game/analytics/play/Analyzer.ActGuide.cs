/*
 * Reports guide progress under act_guide: a talk by its id, and a step by guide id and index, as
 * in "4_2".
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class ActGuide
    {
        private const string Name = "act_guide";

        public static void ShowTalk(int talkID) => Send(Name, "show_talk", $"{talkID}");

        public static void ShowStep(int guideID, int index) => Send(Name, "show_step", $"{guideID}_{index}");
    }
}
