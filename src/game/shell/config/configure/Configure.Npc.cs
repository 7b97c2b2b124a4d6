using OrvoFramework.Game;

namespace OrvoGame;

public static partial class Configure
{
    public static class Npc
    {
        /// <summary>The texts with names for new workers, the last one excluded.</summary>
        public const int NPC_NAME_BEGIN_INDEX = 80000;
        public const int NPC_NAME_END_INDEX = 80410;

        /// <summary>Seconds between two decisions.</summary>
        public const float NpcAIInterval = 0.25f;

        /// <summary>When a worker says something.</summary>
        public enum TalkType : byte
        {
            New,
            Work,
            WorkForce,
            Wandering,
        }

        /// <summary>Each worker has a bundle of its own.</summary>
        public static AssetUri GetNpcTemplate(string name) => new("npc/" + name, name);
    }
}
