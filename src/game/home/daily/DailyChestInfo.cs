/*
 * Counts down to the next chest and steps through the chest numbers in a ring. At 0 the wait
 * stops, and the chest stays ready until GenerateNext moves to the next number and starts a new
 * wait.
 */
using OrvoFramework.Core.Archive;
using OrvoFramework.Core.Event;
using OrvoGame.Config;

namespace OrvoGame.Home.Daily;

public sealed class DailyChestInfo : IArchiveInfo
{
    private static readonly DailyChestStateChangedEvent Changed = new();

    /// <summary>The next chest.</summary>
    public int BoxIndex { get; set; } = Configure.Home.DAILY_CHEST_BEGIN_INDEX;

    /// <summary>Until it is ready.</summary>
    public int CountSeconds { get; set; } = 300;

    /// <summary>Every seventh.</summary>
    public bool IsBig => BoxIndex % 7 == 0;

    public void TickSec(int sec)
    {
        // The tick that reaches 0 still sends the event; later ones send none.
        if (CountSeconds <= 0)
            return;
        // With 3 seconds left, a tick of 5 gives 0, not -2.
        CountSeconds = Math.Max(CountSeconds - sec, 0);
        EventManager.SendGuarded(Changed);
    }

    /// <summary>
    /// Sends no event itself; the next tick with time left does.
    /// </summary>
    public void GenerateNext()
    {
        BoxIndex = BoxIndex < Configure.Home.DAILY_CHEST_END_INDEX
            ? BoxIndex + 1
            : Configure.Home.DAILY_CHEST_BEGIN_INDEX;
        CountSeconds = ConfigManager.CoreData.dailyChestTime;
    }

    public void Encode(ArchiveEncoder encoder)
    {
        encoder.Write("BoxIndex", BoxIndex);
        encoder.WriteMinor("CountSeconds", CountSeconds);
    }

    public void Decode(ArchiveDecoder decoder)
    {
        BoxIndex = decoder.Read("BoxIndex", BoxIndex);
        CountSeconds = decoder.Read("CountSeconds", CountSeconds);
    }
}
