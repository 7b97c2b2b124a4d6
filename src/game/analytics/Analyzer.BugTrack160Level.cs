/*
 * Reports a click on back, with the caller's text, under an event name of its own.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class BugTrack160Level
    {
        private const string Name = "Bug_Track_160_Level";

        public static void OnBackClick(string text) => Send(Name, "ClickBack", text);
    }
}
