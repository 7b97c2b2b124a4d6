/*
 * Holds the saved state of the piggy bank, and finds the config line that belongs to its level.
 */
using OrvoFramework.Core.Archive;
using OrvoGame.Config;
using OrvoGame.Config.Home;

namespace OrvoGame.Home.PiggyBank;

public sealed class PiggyBankInfo : IArchiveInfo
{
    /// <summary>From 0; the last bank repeats.</summary>
    public int Level { get; set; }
    public int Score { get; set; }

    /// <summary>Seconds that a full bank stays.</summary>
    public int CountDown { get; set; }

    /// <summary>As they were when the purchase began.</summary>
    public int PurchasingLevel { get; set; }
    public int PurchasingScore { get; set; }

    public PiggyBankCfgLine GetBank() => ConfigManager.PiggyBank[Level + 1]!;

    /// <summary>
    /// The last stage's threshold is also what the bank can hold, so Scores must not be empty.
    /// </summary>
    public int GetMaxScore() => GetBank().Scores![^1];

    public void Encode(ArchiveEncoder encoder)
    {
        encoder.Write("Level", Level);
        encoder.Write("Score", Score);
        encoder.WriteMinor("CountDown", CountDown);
        encoder.Write("PurchasingLevel", PurchasingLevel);
        encoder.Write("PurchasingScore", PurchasingScore);
    }

    public void Decode(ArchiveDecoder decoder)
    {
        Level = decoder.Read("Level", Level);
        Score = decoder.Read("Score", Score);
        CountDown = decoder.Read("CountDown", CountDown);
        PurchasingLevel = decoder.Read("PurchasingLevel", PurchasingLevel);
        PurchasingScore = decoder.Read("PurchasingScore", PurchasingScore);
        Level = Math.Clamp(Level, 0, ConfigManager.PiggyBank.LineCount - 1);
    }
}
