/*
 * Makes the daily report and uploads the stored ones, driven by Tick. CheckDate compares today
 * with the day of the last report, gathers a new one if they differ, stores it through _dataMgr
 * and asks for an upload. DoSend takes the oldest report, parses it and hands it to Post, and
 * OnSent removes it after a success and asks for the next. Asking just sets _inSendState, so
 * attempts stay more than SendInvTime seconds apart.
 */
using System.Text.Json;
using GameSDK;
using OrvoFramework;
using OrvoFramework.Core.Log;
using OrvoFramework.Core.Net.Http;
using OrvoGame;
using OrvoGame.Http.UserStatusDataInfo;
using OrvoGame.Player;

namespace Server;

/// <summary>From the second day on, makes a report a day (by UTC) and sends them one by one, oldest first.</summary>
public sealed class ServerAnalyzeManager
{
    private const float CheckUtcInvTime = 10;
    private const float SendInvTime = 30;

    private readonly ServerAnalyzeDataManager _dataMgr = new();
    private double _lastCheckTime;
    /// <summary>
    /// In a release build, -1000 lets the first upload start without a wait: at second 5, 1005 &gt;
    /// 30. A debug build waits the interval from its creation.
    /// </summary>
    private double _lastSendTime = OrvoConfigure.IsDebugMode ? Host.Clock.RealSeconds : -1000;
    /// <summary>
    /// Cleared when an attempt starts and not set again by a failure, so a failed report waits for
    /// the next Send.
    /// </summary>
    private bool _inSendState;

    /// <summary>Only while the game is played.</summary>
    public static ServerAnalyzeManager? Instance { get; private set; }

    public static void Create() => Instance ??= new ServerAnalyzeManager();

    public static void Shutdown() => Instance = null;

    /// <summary>Asks for one attempt, which a later tick makes.</summary>
    public void Send() => _inSendState = true;

    public void Tick()
    {
        var now = Host.Clock.RealSeconds;
        var isCheckDue = now - _lastCheckTime > CheckUtcInvTime;
        // After an attempt at second 100, a request made at 105 is served by the first tick past
        // 130.
        var isSendDue = _inSendState && now - _lastSendTime > SendInvTime;
        if (!(isCheckDue || isSendDue) || PlayerManager.GetVersionInfo().IsFirstDay())
            return;
        if (isCheckDue)
        {
            // Set before the work, so that a check that fails is repeated after the interval and
            // not on the next tick.
            _lastCheckTime = now;
            Guard.Run(this, static self => self.CheckDate());
        }
        if (isSendDue)
        {
            _lastSendTime = now;
            Guard.Run(this, static self => self.DoSend());
        }
    }

    /// <summary>
    /// Hands the fault back as a value, so that Post can log it and discard the report.
    /// </summary>
    private static (UserStatusData? Data, JsonException? Fault) Parse(string json)
    {
        try
        {
            return (new StringResponseData(json).ParseData<UserStatusData>(), null);
        }
        catch (JsonException exception)
        {
            return (null, exception);
        }
    }

    /// <summary>The first report that is written or read takes the time of several frames.</summary>
    private void BesideGame<T>(Func<T> work, Action<T> then) =>
        Host.MainThread.Await(() => Task.FromResult(work()), result =>
        {
            // After Shutdown, or once another instance has taken over, the result is dropped.
            if (Instance == this)
                then(result);
        });

    private void CheckDate()
    {
        var today = PlayerStatusReport.Today;
        if (today == ServerAnalyzeDataManager.GetLastTimestamp())
            return;
        // Gathered before the handover, which leaves just the serializing to the work function.
        var report = UserStatusDataHelper.GetUserStatusData();
        BesideGame(() => JsonSerializer.Serialize(report, HttpJson.Options), json =>
        {
            // Asked again because another check may have stored today's report in the meantime.
            if (today == ServerAnalyzeDataManager.GetLastTimestamp())
                return;
            _dataMgr.Add(json, today);
            Send();
        });
    }

    private void DoSend()
    {
        // Cleared before the queue is read, so an empty queue ends the request too.
        _inSendState = false;
        if (_dataMgr.Get() is not { } id)
            return;
        var json = ServerAnalyzeDataManager.GetJson(id);
        BesideGame(() => Parse(json), read => Post(id, read.Data, read.Fault));
    }

    private void Post(string id, UserStatusData? data, JsonException? fault)
    {
        if (fault is not null)
        {
            var message = id + " - UserStatusData DeserializeObject Failed!";
            OLogger.OError(message);
            AnalyticsManager.LogException(new InvalidDataException(message + fault.Message));
        }
        // A report that can't be read is removed; as the oldest, it would otherwise be picked
        // again at each attempt and block those behind it.
        if (data is null)
        {
            _dataMgr.Remove(id);
            return;
        }
        OLogger.OWarning("Upload User Status - " + id);
        UserStatusDataHelper.PostUserStatusData(data, _ => OnSent(id, true), _ => OnSent(id, false));
    }

    /// <summary>
    /// A failure leaves the report first in the queue. After a success, the flag stays set as long
    /// as reports remain.
    /// </summary>
    private void OnSent(string id, bool success)
    {
        if (success)
        {
            _dataMgr.Remove(id);
            _inSendState = _dataMgr.Have();
        }
        OLogger.OWarning($"Upload User Status {(success ? "Successfully" : "Failed")} - {id}");
        Analyzer.ServerAnalyzeUserData.SendData(success);
    }
}
