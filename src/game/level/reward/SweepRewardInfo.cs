namespace OrvoGame.Level;

/// <summary>A gift for winning a level again and again, which the map announces once.</summary>
/// <param name="Level">The level's id.</param>
/// <param name="WinCount">Which of the level's gifts it is, from 1.</param>
public sealed record SweepRewardInfo(int Level, int WinCount, int RewardId);
