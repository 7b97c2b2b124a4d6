namespace GameSDK;

public static class GameAdID
{
    public const string RewardGame = "reward_game";
}
