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
    private float _lastCheckTime;
    private float _lastSendTime = OrvoConfigure.IsDebugMode ? Host.Clock.RealSeconds : -1000;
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
        var isSendDue = _inSendState && now - _lastSendTime > SendInvTime;
        if (!(isCheckDue || isSendDue) || PlayerManager.GetVersionInfo().IsFirstDay())
            return;
        if (isCheckDue)
        {
            _lastCheckTime = now;
            Guard.Run(this, static self => self.CheckDate());
        }
        if (isSendDue)
        {
            _lastSendTime = now;
            Guard.Run(this, static self => self.DoSend());
        }
    }

    private static UserStatusData? Read(string id)
    {
        try
        {
            return new StringResponseData(ServerAnalyzeDataManager.GetJson(id)).ParseData<UserStatusData>();
        }
        catch (JsonException exception)
        {
            var message = id + " - UserStatusData DeserializeObject Failed!";
            OLogger.OError(message);
            AnalyticsManager.LogException(new InvalidDataException(message + exception.Message));
            return null;
        }
    }

    private void CheckDate()
    {
        var today = UTCTimeManager.Today;
        if (today != ServerAnalyzeDataManager.GetLastTimestamp())
            _dataMgr.Add(JsonSerializer.Serialize(UserStatusDataHelper.GetUserStatusData(), HttpJson.Options), today);
    }

    private void DoSend()
    {
        _inSendState = false;
        if (_dataMgr.Get() is not { } id)
            return;
        if (Read(id) is not { } data)
        {
            _dataMgr.Remove(id);
            return;
        }
        OLogger.OWarning("Upload User Status - " + id);
        UserStatusDataHelper.PostUserStatusData(data, _ => OnSent(id, true), _ => OnSent(id, false));
    }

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
