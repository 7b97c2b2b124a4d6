/*
 * Names the bank's icons in four steps of filling and works out the points that fill it. A mission
 * with id 49999 gives 10 points, one with 50000 none. For merges only ids that pass IsNpc count:
 * levels 2 and 3 at 4 points per level give 20, and an empty list gives 0.
 */
using OrvoFramework.Game;
using OrvoGame.Config;
using static OrvoGame.Helper.WorldHelper;

namespace OrvoGame;

public static partial class Configure
{
    public static class PiggyBank
    {
        public static readonly AssetUri EmptyIcon = FormatMainUri("ui_main_icon77");
        public static readonly AssetUri LittleIcon = FormatMainUri("ui_main_icon78");
        public static readonly AssetUri MoreIcon = FormatMainUri("ui_main_icon79");
        public static readonly AssetUri FullIcon = FormatMainUri("ui_main_icon80");
        /// <summary>
        /// The big icons show the same four steps, numbered from 1, but lie in another atlas.
        /// </summary>
        public static readonly AssetUri EmptyIconBig = new("atlas/icon/other", "piggybank1");
        public static readonly AssetUri LittleIconBig = new("atlas/icon/other", "piggybank2");
        public static readonly AssetUri MoreIconBig = new("atlas/icon/other", "piggybank3");
        public static readonly AssetUri FullIconBig = new("atlas/icon/other", "piggybank4");

        /// <summary>Of the missions, only those of the camp fill the bank.</summary>
        public static int GetTaskScore(int taskId) => taskId < Mission.WORLD_MISSION_ID_BORDER ? 10 : 0;

        /// <summary>For new workers, by their levels.</summary>
        public static int GetNpcMergeScore(List<int> ids) =>
            ids.Where(IsNpc).Sum(GetNpcLevel) * ConfigManager.CoreData.npcScorePerLevel;
    }
}
