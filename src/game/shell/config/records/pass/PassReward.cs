namespace OrvoGame.Config.Pass;

/// <param name="RewardID">An element, a worker or a talent.</param>
/// <param name="Value">How many, or how much of the talent.</param>
public sealed record PassReward(int RewardID, int Value);
