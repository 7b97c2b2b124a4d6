using OrvoFramework.Game;

namespace OrvoGame.World.Remind;

/// <summary>When a reminder shows, and with what.</summary>
/// <param name="MaxCount">After so many arrows have ended it retires.</param>
/// <param name="TalkID">Said with each arrow; 0 for nothing.</param>
/// <param name="Uri">The arrow's effect.</param>
public sealed record RemindRule(
    int MinKeyCount, int MaxKeyCount, RemindIndex Index, int MaxCount, int TalkID, AssetUri Uri);
