using OrvoFramework;
using OrvoFramework.Core.Event;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Level;
using OrvoGame.World;

namespace OrvoGame.Player;

/// <summary>Hands the time away to those who count it. The camp has its own: it also rests during levels.</summary>
public sealed class OfflineSystem : IDisposable
{
    private readonly OfflineInfo _info = PlayerManager.GetOfflineInfo();
    private readonly Subscriptions _events = new();

    public OfflineSystem()
    {
        _events.On<EnterBackgroundEvent>(OnEnterBackground);
        _events.On<EnterForegroundEvent>(OnEnterForeground);
    }

    public void Dispose() => _events.Dispose();

    public void CheckOffline()
    {
        var seconds = _info.SecondsAway();
        if (seconds > 0)
            HandleOffLine(seconds);
    }

    /// <summary>While the player is elsewhere, the time is kept for the camp.</summary>
    public void CheckCampOffline()
    {
        if (WorldManager.GetCamp() is not { } camp)
            return;
        var seconds = _info.SecondsAwayFromCamp();
        _info.IsCampTimeUsed = true;
        if (seconds > 0)
            camp.ApplyOfflineTime(seconds);
    }

    /// <summary>A stamp whose time the camp has not had yet stays.</summary>
    public void SaveCampOfflineTimeSeconds()
    {
        if (!_info.IsCampTimeUsed)
            return;
        _info.NoteCampTime();
        _info.IsCampTimeUsed = false;
    }

    /// <summary>For a save during play: after a crash, the time that it has counted must not count again.</summary>
    public void NotePresence()
    {
        if (!OrvoManager.IsFocus)
            return; // a purchase can arrive while the player is away
        _info.NoteTime();
        if (WorldHelper.IsCampWorld())
            _info.NoteCampTime();
    }

    public void HandleOffLine(long seconds)
    {
        HomeManager.OnOffline(seconds);
        LevelManager.OnOffline(seconds);
        PlayerManager.ShopSys.OnOffline(seconds);
        PlayerManager.QuestSys.TickSec(int.CreateSaturating(seconds));
    }

    private void OnEnterBackground(EnterBackgroundEvent evt)
    {
        _info.NoteTime();
        _info.DayCode = MiscHelper.GetDaySec();
        SaveCampOfflineTimeSeconds();
    }

    private void OnEnterForeground(EnterForegroundEvent evt)
    {
        CheckOffline();
        CheckCampOffline();
    }
}
