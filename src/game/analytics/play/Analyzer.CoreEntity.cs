/*
 * Reports what happens to elements in play: merges, sales, gains, fission, deaths, clicks and
 * work. Each method packs its arguments into one underscore-joined string and passes it to Send
 * with the shared event name and its own key. The values carry no field names, so a field is known
 * only by its position, and reordering one changes the meaning of the event.
 */
using OrvoGame.World.Element;
using OrvoGame.World.Stone;

namespace OrvoGame;

public static partial class Analyzer
{
    public static class CoreEntity
    {
        private const string Name = "core_item";
        /// <summary>
        /// Limits the distinct ids in one orb_gain event; repeats of an id don't count towards it.
        /// </summary>
        private const int IdsPerValue = 8;

        public static void Merge(int id, int count, int combo) => Send(Name, "merge", $"{id}_{count}_{combo}");

        public static void MergeGain(List<int> list) => Send(Name, "merge_gain", $"{CombineEntityList(list)}");

        public static void Sell(int id) => Send(Name, "sell", $"{id}");

        public static void LandGain(int id) => Send(Name, "land_gain", $"{id}");

        public static void MissionGain(int id) => Send(Name, "mission_gain", $"{id}");

        /// <summary>A rich orb takes several events, or its value would be too long and be dropped.</summary>
        public static void OrbGain(List<int> entityList)
        {
            // Chunks are cut by distinct id and FindAll then brings the repeats back, so the
            // copies of one id stay in the same event. Ids 5, 5, 9 make one event covering three
            // entries, nine distinct ids make two events, and an empty list sends nothing.
            foreach (var ids in entityList.Distinct().Chunk(IdsPerValue))
                Send(Name, "orb_gain", $"{CombineEntityList(entityList.FindAll(ids.Contains))}");
        }

        public static void FloatShow(int id, bool isAd, int num) => Send(Name, "float_show", $"{id}_{isAd}_{num}");

        public static void FloatGain(int id, int count) => Send(Name, "float_gain", $"{id}_{count}");

        public static void ShopGain(int id) => Send(Name, "shop_gain", $"{id}");

        public static void UpdateGain(int rewardId, int num, int elementId) =>
            Send(Name, "update_gain", $"{rewardId}_{num}_{elementId}");

        /// <summary>
        /// The land type is cast to its number, so renumbering StoneKind changes the reported value
        /// while renaming its members does not.
        /// </summary>
        public static void Fission(FissionType type, int elementID, bool isForce, StoneKind landType) =>
            Send(Name, "fission", $"{elementID}_{type}_{isForce}_{(int)landType}");

        /// <summary>
        /// The product and its count lead; the remaining fields keep the order Fission uses.
        /// </summary>
        public static void FissionGain(
            FissionType type, int elementID, bool isForce, StoneKind landType, int produceID, int produceCount) =>
            Send(Name, "fission_gain", $"{produceID}_{produceCount}_{elementID}_{type}_{isForce}_{(int)landType}");

        /// <summary>
        /// The new id leads, so element 10 turning into 11 gives "11_10".
        /// </summary>
        public static void FissionNext(int elementID, int nextElementID) =>
            Send(Name, "fission_next", $"{nextElementID}_{elementID}");

        public static void Death(int npcRace, int id, bool isForce) => Send(Name, "death", $"{id}_{npcRace}_{isForce}");

        public static void DeathGain(int npcRace, int elementID, bool isForce, int[]? rewardList) =>
            Send(Name, "death_gain", $"{CombineElementCountList(rewardList)}_{elementID}_{npcRace}_{isForce}");

        public static void Click(ElementKind kind, int id) => Send(Name, "click", $"{id}_{(int)kind}");

        public static void ClickChain(int id) => Send(Name, "click_chain", $"{id}");

        public static void ClickSell(int id) => Send(Name, "click_sell", $"{id}");

        public static void Work(int id, bool isForce, StoneKind landType) =>
            Send(Name, "work", $"{id}_{isForce}_{(int)landType}");
    }
}
