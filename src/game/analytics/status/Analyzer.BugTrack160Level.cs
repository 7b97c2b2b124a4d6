/*
 * Leaves a trail of the steps taken to enter a level, from leaving the map through building the
 * world to the UI being ready. Nothing here holds state or checks the order, so the trail is only
 * as true as the places the callers report from. A step's key is its whole message, except for the
 * back tap, which adds a text.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class BugTrack160Level
    {
        private const string Name = "Bug_Track_160_Level";

        public static void LeaveLevelMap() => Send(Name, "LeaveLevelMap");

        public static void EnterLevel() => Send(Name, "EnterLevel");

        public static void CreateLevelController() => Send(Name, "CreateLevelController");

        public static void CheckWorldInfo() => Send(Name, "CheckWorldInfo");

        public static void CheckInfoWithMetaDataTrue() => Send(Name, "CheckInfoWithMetaDataTrue");

        public static void MakeWorldInfoEffectiveFinish() => Send(Name, "MakeWorldInfoEffectiveFinish");

        public static void GenerateElement() => Send(Name, "GenerateElement");

        public static void GenerateWorldFinish() => Send(Name, "GenerateWorldFinish");

        public static void LoadWorldFinish() => Send(Name, "LoadWorldFinish");

        public static void CommonLevelEnterFinish() => Send(Name, "CommonLevelEnterFinish");

        public static void ChallengeLevelEnterFinish() => Send(Name, "ChallengeLevelEnterFinish");

        public static void EnterLevelFinish() => Send(Name, "EnterLevelFinish");

        public static void OnReadyUICallback() => Send(Name, "OnReadyUICallback");

        /// <summary>
        /// Sent under the key "ClickBack", which is the name to look for in the events.
        /// </summary>
        public static void OnBackClick(string text) => Send(Name, "ClickBack", $"{text}");
    }
}
