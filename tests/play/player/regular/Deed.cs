/*
 * Lists the kinds of deed that Deeds counts, using their values as array indexes, so they must run
 * from zero without gaps.
 */
namespace Tolvan.Play;

/// <summary>What <see cref="Errands"/> counts.</summary>
public enum Deed
{
    SignIn,
    RaftChest,
    Mail,
    DailyTask,
    DayChest,
    WeekChest,
    AlmanacFind,
    ShopUnlock,
    Trade,
    PassTask,
    PassTier,
    NewLevel,
    ChallengeRound,
    Replay,
    LostLevel,
    SweepGift,
    LevelChestBegun,
    LevelChest,
    StarChest,
    IslandStay,
    EventTier,
    EventGift,
    EventPurchase,
    Board,
    RankReward,
}
