using OrvoGame.World.Element;

namespace Tolvan.Play.Habits;

/// <summary>What to merge, open, cash and sell, so that the camp grows and keeps room.</summary>
internal static class Stocking
{
    private const int Crowded = 6;
    private const int FreeShare = 7;
    private const int Elbowroom = 20;
    private const int LeastWorth = 10;
    private const int Small = 2;

    /// <summary>They are dear and take room: three will do.</summary>
    public static bool MergeBuildings(Turn turn) => Kinds(turn, 3)
        .Any(kind => Goods.IsBuilding(kind.First()) && Merging.Merge(turn, kind.Key, Math.Min(kind.Count(), 5)));

    /// <summary>The great and the many first, since the visit may be over before all have had their turn.</summary>
    public static bool MergeByFives(Turn turn) => Kinds(turn, 5)
        .Where(static kind => !Raising.IsForTheBook(kind.First()))
        .OrderByDescending(static kind => kind.First().Level + kind.Count() / 5)
        .Any(kind => Merging.Merge(turn, kind.Key, 5));

    /// <summary>What is greater than the plants give has been merged, and no four more will come soon.</summary>
    public static bool CashWhatIsRipe(Turn turn) => Treasure(turn).Any(thing =>
        (Recipes.Next(thing.ElementID) == 0 || thing.Level > Goods.Yield(turn.Map, thing.Kind))
        && Tapping.Use(turn, thing));

    /// <summary>With nothing else to do; what the workers bring may still make a five.</summary>
    public static bool CashTheRest(Turn turn) => Treasure(turn).Any(thing =>
        (thing.Level != Goods.Yield(turn.Map, thing.Kind) || !Working.Brings(turn, thing.ElementID))
        && Tapping.Use(turn, thing));

    public static bool Open(Turn turn) => !IsCrowded(turn) && turn.Map.Awake
        .Where(Tapping.Gives)
        .OrderByDescending(static thing => (thing.IsFocus, thing.Level))
        .Take(1)
        .Any(thing => Tapping.Use(turn, thing));

    /// <summary>Nobody leaves a present shut while there is room for what is in it.</summary>
    public static bool Unwrap(Turn turn) => HasElbowroom(turn) && turn.Map.Awake
        .Where(static thing => thing.Kind == ElementKind.Box && Tapping.Gives(thing))
        .Take(1)
        .Any(thing => Tapping.Use(turn, thing));

    /// <summary>Gifts come in heaps: it goes to the oldest, and takes what lies on top there.</summary>
    public static bool PopOrb(Turn turn)
    {
        if (!HasElbowroom(turn) || Tapping.Orbs(turn.Map).ToList() is not [var oldest, ..] orbs)
            return false;
        turn.Finger.Face(oldest);
        return turn.Finger.Tap(orbs.Find(Finger.IsAtHand) ?? oldest);
    }

    public static bool MakeRoom(Turn turn) => IsCrowded(turn)
        && (Treasure(turn).Reverse().Any(thing => Tapping.Use(turn, thing))
            || Kinds(turn, 3).OrderBy(static kind => kind.First().Level).Any(kind => Merging.Merge(turn, kind.Key, 3))
            || SellTheLeast(turn));

    /// <summary>Nobody finds anything in a full camp, so before it comes to that the small things go by threes.</summary>
    public static bool ThinOut(Turn turn) => IsFilling(turn)
        && Kinds(turn, 3).Where(static kind => !Raising.IsForTheBook(kind.First()))
            .OrderBy(static kind => kind.First().Level).Any(kind => Merging.Merge(turn, kind.Key, 3));

    /// <summary>A few coins are better than small leftovers that lie in the way, or boxes that only gems open.</summary>
    public static bool ClearOut(Turn turn) => IsFilling(turn) && turn.Map.Awake
        .GroupBy(static thing => thing.TypeID).Where(static kind => kind.Count() < 3).SelectMany(static kind => kind)
        .Where(thing => thing.Cfg.SalePrice > 0 && thing.Level <= Small && !thing.NeedSellOrDestroyConfirm()
            && !turn.Wishes.IsUseful(thing.ElementID))
        .OrderBy(static thing => thing.Kind != ElementKind.Box).ThenBy(static thing => thing.Cfg.SalePrice)
        .Take(LeastWorth).OrderByDescending(static thing => Finger.IsAtHand(thing.GetTransform()))
        .Take(1)
        .Any(thing => Tidying.Sell(turn, thing));

    public static bool IsCrowded(Turn turn) => turn.Map.Free.Count < Math.Min(Crowded, turn.Map.Land.Count / 10);

    private static bool IsFilling(Turn turn) => turn.Map.Free.Count < turn.Map.Land.Count / FreeShare;

    /// <summary>Merging takes far longer without, so until then what is packed stays packed.</summary>
    private static bool HasElbowroom(Turn turn) =>
        turn.Map.Free.Count >= Math.Min(Elbowroom, turn.Map.Land.Count / 10);

    private static IEnumerable<IGrouping<int, ElementMainEntity>> Kinds(Turn turn, int least) => turn.Map.Awake
        .GroupBy(static thing => thing.ElementID)
        .Where(kind => kind.Count() >= least && Recipes.Next(kind.Key) != 0);

    /// <summary>The greatest first. Dew is kept while no land waits for it, unless it is in the way.</summary>
    private static IEnumerable<ElementMainEntity> Treasure(Turn turn)
    {
        var usesDew = IsCrowded(turn) || Healing.HasWork(turn.Map);
        return turn.Map.Awake
            .Where(thing => Tapping.IsTreasure(thing) || (usesDew && thing.Kind == ElementKind.BlessingOrb))
            .OrderByDescending(static thing => thing.Level);
    }

    private static bool SellTheLeast(Turn turn) => turn.Map.Awake
        .Where(static thing => thing.Cfg.SalePrice >= 0 && !thing.NeedSellOrDestroyConfirm())
        .OrderBy(static thing => thing.Cfg.SalePrice)
        .Take(1)
        .Any(thing => Tidying.Sell(turn, thing));
}
