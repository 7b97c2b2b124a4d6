namespace Tolvan.Play;

/// <summary>The raft and the boat in the camp's bay.</summary>
public static partial class Stage
{
    public static readonly Vector2Int BoatTile = new(12, 26);

    /// <summary>Opens the window of the daily tasks from their boat.</summary>
    public static void OpenTasks(TestPlayer player)
    {
        player.LookAt(BoatTile);
        player.Tap("DailyTaskEntryUI/Click");
        player.Wait(0.5f);
    }
}
