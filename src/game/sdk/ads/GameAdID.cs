/*
 * Names the placements that the game loads and shows.
 */
namespace GameSDK;

public static class GameAdID
{
    public const string BannerGame = "banner_game";
    public const string RewardGame = "reward_game";
    public const string InterstitialGame = "interstitial_game";
}
