/*
 * The habits here pick one target from the current map, tap it and return true once a tap has
 * landed, which ends their search. Those that bring new things onto the land ask HasRoom first;
 * the two that collect don't, as they take things away. Use is the shared way to tap a thing and
 * answer its confirmation, also for Tidying and Wasting. Fits decides both which bubbles are worth
 * popping and which of their contents are still Waiting.
 */
using OrvoFramework.Game;
using OrvoGame.Config;
using OrvoGame.Config.World;
using OrvoGame.Helper;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.UI.World;
using OrvoGame.World;
using OrvoGame.World.Element;
using OrvoGame.World.Mission;

namespace Tolvan.Play.Habits;

/// <summary>Taps what gives, for as long as there is room for it and for a merge.</summary>
internal static class Tapping
{
    /// <summary>
    /// Free tiles that must be left over before anything new is brought: with 2 free HasRoom says
    /// no, with 3 yes.
    /// </summary>
    private const int Elbowroom = 2;

    /// <summary>
    /// What the wishes keep is opened only when stuck, but a product that would end the level too
    /// early rules a thing out even then. The thing in focus comes first; usefulness of the
    /// products only decides between equals.
    /// </summary>
    public static bool Open(Turn turn) => HasRoom(turn) && turn.Map.Awake
        .Where(thing => Gives(thing) && (turn.IsStuck || !turn.Wishes.IsKept(thing.ElementID)))
        .OrderByDescending(static thing => thing.IsFocus)
        .ThenByDescending(thing => Recipes.Tapped(thing.ElementID).Any(turn.Wishes.IsUseful))
        .Any(thing => !Recipes.Tapped(thing.ElementID).Any(turn.Wishes.EndsTooEarly) && Use(turn, thing));

    /// <summary>
    /// The sort is stable, so bubbles equally at hand keep their order from the layer. If a tap
    /// fails, the next one is tried.
    /// </summary>
    public static bool PopOrb(Turn turn) =>
        HasRoom(turn) && Orbs(turn.Map).OrderByDescending(Finger.IsAtHand).Any(turn.Finger.Tap);

    /// <summary>Those with something in them that finds room, the oldest first.</summary>
    public static IEnumerable<SceneObject> Orbs(Glance map) => map.World.GetLootOrbLayer().GetLootOrbList()
        .Where(orb => orb.Info.ItemList.Exists(item => Fits(map, item.ID)))
        .Select(static orb => orb.FindChild("ball")!);

    /// <summary>
    /// One parachute a call: if the tap on the first one fails, no other is tried.
    /// </summary>
    public static bool CatchAll(Turn turn) =>
        HasRoom(turn) && Parachute.InReach(turn.Map).Take(1).Any(parachute => turn.Finger.Tap(parachute.Body));

    /// <summary>
    /// The filters come before Take, so the one tried is the first that passes them, not merely the
    /// first in reach.
    /// </summary>
    public static bool CatchWhatIsOfUse(Turn turn) => HasRoom(turn) && Parachute.InReach(turn.Map)
        .Where(parachute => !turn.Map.Left.Any(parachute.Carries) && !parachute.IsJunk(turn))
        .Take(1).Any(parachute => turn.Finger.Tap(parachute.Body));

    /// <summary>Coins, wood and gems stay for merging until a mission asks for them.</summary>
    public static bool CollectWhatIsAskedFor(Turn turn) => turn.Map.Awake.Any(thing =>
        (turn.Wishes.Names(thing.ElementID, MissionType.GetResElement, MissionType.OpenBlessingOrb)
            || (turn.Wishes.Has(MissionType.GetRes) && !turn.Wishes.IsKept(thing.ElementID) && IsTreasure(thing)))
        && (thing.Kind == ElementKind.BlessingOrb || IsTreasure(thing)) && Use(turn, thing));

    /// <summary>An event's points grow by merging: only the last two of their chain are taken.</summary>
    public static bool CollectEventPoints(Turn turn) => turn.Map.Awake.Any(thing =>
        thing.Kind == ElementKind.ActivityPoint && Recipes.Chain(thing.ElementID).Count() <= 2
        && (!turn.Wishes.IsKept(thing.ElementID) || IsSpareKey(turn, thing.ElementID)) && Use(turn, thing));

    /// <summary>
    /// An exception to IsKept, which holds back each key. The count includes the thing about to be
    /// tapped, so one remains for the seal: of two awake keys one may go, a single one stays.
    /// </summary>
    private static bool IsSpareKey(Turn turn, int id) => Recipes.Next(id) == 0 && turn.Wishes.IsKey(id)
        && turn.Map.Awake.Count(thing => thing.ElementID == id) > 1;

    /// <summary>Currency for which the stores have room.</summary>
    public static bool IsTreasure(ElementMainEntity thing) => thing.Kind switch
    {
        ElementKind.Coin or ElementKind.CoinPile => PlayerManager.GetCurrencyCapacity(CurrencyType.Coin) > 0,
        ElementKind.Wood or ElementKind.WoodPile => PlayerManager.GetCurrencyCapacity(CurrencyType.Wood) > 0,
        _ => thing.Kind is ElementKind.Gem or ElementKind.GemPile,
    };

    /// <summary>Says yes when it asks first.</summary>
    public static bool Use(Turn turn, ElementMainEntity thing)
    {
        // Failure here lets the caller's search go on to its next candidate.
        if (!thing.IsAlive || !turn.Finger.Tap(thing))
            return false;
        // The window can only be looked for after the tap that may open it. The answer's own
        // result is ignored, since the first tap has already landed.
        if (UIManager.FindUI<WorldTapConfirmUI>()?.FindChild("Root") is { } question)
            turn.Finger.Tap(question);
        return true;
    }

    /// <summary>Of what is in the bubbles, all that finds no room.</summary>
    public static IEnumerable<ElementCfgLine> Waiting(Glance map) => map.World.GetLootOrbLayer().GetLootOrbList()
        .SelectMany(static orb => orb.Info.ItemList).Where(item => !Fits(map, item.ID))
        .Select(static item => ConfigManager.Element[item.ID]!);

    /// <summary>
    /// When stuck, a single free tile is enough.
    /// </summary>
    private static bool HasRoom(Turn turn) => turn.Map.Free.Count > (turn.IsStuck ? 0 : Elbowroom);

    /// <summary>
    /// An id without an element row takes up no tile and so fits. Waiting relies on this: what it
    /// lets through has a row, so its lookup can't give null. For larger things one free tile isn't
    /// enough, the whole size must be empty there.
    /// </summary>
    private static bool Fits(Glance map, int id) => ConfigManager.Element[id] is not { } row
        || map.Free.Exists(tile => Stage.Elements.IsEmptyLocation(new WorldLocation(tile, row.Size)));

    /// <summary>Never for gems.</summary>
    public static bool Gives(ElementMainEntity thing) => thing.Kind switch
    {
        ElementKind.Box => ConfigManager.BoxKind[int.Parse(thing.Cfg.Params)] is { } box
            && (WorldHelper.IsCampWorld() ? box.Price : box.LevelPrice) <= 0,
        ElementKind.OrbContainer or ElementKind.Point => true,
        _ => thing.Fission?.GetClick()?.CanProduce() == true,
    };
}
