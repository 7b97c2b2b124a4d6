namespace Tolvan.Engine;

/// <summary>Shows notices when their time has come, as long as the program runs, minimised or not.</summary>
public sealed class Notices
{
    private static readonly TimeSpan Punctual = TimeSpan.FromMinutes(5);

    private readonly List<Notice> _waiting = [];

    /// <summary>In place of one with the same id.</summary>
    /// <param name="repeat">Zero shows it once.</param>
    public void Schedule(int id, string title, string text, DateTime utcTime, TimeSpan repeat = default)
    {
        Cancel(id);
        _waiting.Add(new Notice(id, title, text, utcTime, repeat));
    }

    public void Cancel(int id) => _waiting.RemoveAll(notice => notice.Id == id);

    public void CancelAll() => _waiting.Clear();

    /// <summary>After a long sleep of the computer only the last of those that it missed is news.</summary>
    internal void Tick()
    {
        Notice? lastMissed = null;
        for (var i = _waiting.Count - 1; i >= 0; i--)
        {
            var notice = _waiting[i];
            var late = Host.Clock.UtcNow - notice.Time;
            if (late < TimeSpan.Zero)
                continue;
            if (notice.Repeat > TimeSpan.Zero)
            {
                notice = notice with { Time = notice.Time + notice.Repeat * Math.Floor(late / notice.Repeat) };
                _waiting[i] = notice with { Time = notice.Time + notice.Repeat };
            }
            else
            {
                _waiting.RemoveAt(i);
            }

            if (Host.Clock.UtcNow - notice.Time <= Punctual)
                Show(notice);
            else if (lastMissed is null || notice.Time > lastMissed.Time)
                lastMissed = notice;
        }

        if (lastMissed is not null)
            Show(lastMissed);
    }

    private static void Show(Notice notice) => Host.Device.ShowNotice(notice.Title, notice.Text);

    private sealed record Notice(int Id, string Title, string Text, DateTime Time, TimeSpan Repeat);
}
