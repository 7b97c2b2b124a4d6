using System.Text.Json.Serialization;
using OrvoFramework.Helper;
using OrvoGame.Config;

namespace Http.Data;

/// <summary>An event, and the player's place in it.</summary>
public sealed class ActivityData : TermData
{
    [JsonPropertyName("userRank")]
    public long UserRank { get; set; }

    /// <summary>No reward for a rank is left to fetch.</summary>
    [JsonPropertyName("hasClaimed")]
    public bool HasClaimed { get; set; }

    public long GetStartDeltaTime() => StartTime - TimeHelper.CurrentTimeStamp();

    public long GetEndDeltaTime() => EndTime - TimeHelper.CurrentTimeStamp();

    public long GetExistDeltaTime() => EndTime - StartTime;

    /// <summary>Known, but not yet announced.</summary>
    public bool IsBeforeAdvance() =>
        IsDataCorrect() && GetStartDeltaTime() > ConfigManager.CoreData.activityAdvanceTime;

    /// <summary>Announced.</summary>
    public bool IsAdvance() => IsDataCorrect() && GetStartDeltaTime() > 0 && !IsBeforeAdvance();

    /// <summary>Running, and this version of the game may play it.</summary>
    public bool IsEnable() => IsDataCorrect() && IsVersionMatch() && IsInTime();

    /// <summary>Over.</summary>
    public bool IsChecking() => IsDataCorrect() && GetEndDeltaTime() < 0;

    public bool IsReward() => IsChecking() && !HasClaimed;

    private bool IsDataCorrect() => ID >= 1 && StartTime < EndTime;

    private bool IsInTime() => GetStartDeltaTime() <= 0 && GetEndDeltaTime() > 0;
}
