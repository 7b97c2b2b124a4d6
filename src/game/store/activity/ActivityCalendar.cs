using Http.Data;
using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoGame.Config;

namespace OrvoGame.Player.Activity;

/// <summary>The events that the server has announced.</summary>
public sealed class ActivityCalendar
{
    /// <summary>In the server's order; null until a login has brought it.</summary>
    public List<ActivityData>? ActivityDataList { get; private set; }

    public ActivityData? GetFirstEnable() => ActivityDataList?.Find(static data => data.IsEnable());

    public ActivityData? GetFirstAdvance() => ActivityDataList?.Find(static data => data.IsAdvance());

    /// <summary>Over, and its reward for the rank may still wait.</summary>
    public ActivityData? GetFirstReward() => ActivityDataList?.Find(static data => data.IsReward());

    /// <summary>The event to show.</summary>
    public ActivityData? GetFirst() =>
        GetFirstEnable()
        ?? GetFirstReward()
        ?? GetFirstAdvance()
        ?? ActivityDataList?.Find(static data => data.IsBeforeAdvance())
        ?? ActivityDataList?.FirstOrDefault();

    /// <summary>0 when none runs.</summary>
    public long GetActivityFirstEndTimestamp() =>
        ActivityDataList?.Where(static data => data.IsEnable()).Min(static data => (long?)data.EndTime) ?? 0;

    /// <summary>0 when none is announced.</summary>
    public long GetActivityFirstOpenTimestamp() =>
        ActivityDataList?.Where(static data => data.IsAdvance()).Min(static data => (long?)data.StartTime) ?? 0;

    /// <summary>Of the first event that runs; 0 without one.</summary>
    public int GetSecondsLeft() => int.CreateSaturating(GetFirstEnable()?.GetEndDeltaTime() ?? 0);

    public AssetUri? GetActivityIcon() =>
        (GetFirstEnable() ?? GetFirstAdvance()) is { } data && ConfigManager.Activity[data.ID] is { } row
            ? Configure.Activity.GetActivityIcon(row.IconImg)
            : null;

    /// <summary>By id, since a login may have brought a new list meanwhile.</summary>
    public void MarkClaimed(int id)
    {
        ActivityDataList?.Find(data => data.ID == id)?.HasClaimed = true;
        EventManager.SendGuarded<ActivityLoadEvent>();
    }

    internal void TakeList(List<ActivityData>? list)
    {
        list?.RemoveAll(static data => data is null);
        ActivityDataList = list;
        EventManager.SendGuarded<ActivityLoadEvent>();
    }
}
