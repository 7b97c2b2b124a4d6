using OrvoFramework.Core.Async.Timer;
using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoGame.Config.Level;
using OrvoGame.Helper;
using OrvoGame.Player;
using OrvoGame.UI;
using OrvoGame.UI.Level;
using OrvoGame.World;
using OrvoGame.World.Element;

namespace OrvoGame.Level;

/// <summary>Runs one visit of a level, from loading its world to leaving it. It needs its record and row.</summary>
public abstract class LevelController(int levelIndex, int mapId, WorldInfo worldInfo)
{
    private const float MusicDelay = 1.5f;
    private const float CheerTime = 3;

    /// <summary>In half seconds beyond that, for a long chain of merges.</summary>
    private const int LongestWait = 20;

    /// <summary>Until the fanfare, of a win or a defeat, has rung out.</summary>
    private const float FanfareTime = 7;

    private readonly List<TimerEntity> _timers = [];
    private readonly Subscriptions _events = new();
    private LevelMainUI? _mainUi;
    private WorldBaseEntity? _newest;

    /// <summary>The isle of a win, until it is left.</summary>
    private GameWorld? _won;

    public int LevelIndex { get; } = levelIndex;

    /// <summary>Won or lost: nothing counts any more.</summary>
    public bool IsOver { get; private set; }

    public LevelMapItemInfo Record { get; } = LevelManager.GetMapItemInfoByLevelID(LevelInfo.Index2ID(levelIndex))!;

    protected virtual AssetUri Music => Configure.Audio.Bg.LevelUri;

    protected bool IsRunning => !IsOver && WorldManager.GetWorld()?.IsPause() == false;

    protected ALevelCfgLine Row => LevelManager.GetLevelCfgByID(LevelInfo.Index2ID(LevelIndex))!;

    /// <summary>False, and nothing has happened, when the map can't be loaded.</summary>
    public bool Enter()
    {
        // Before the world's missions listen, for which it may earn a star.
        _events.On<PushElementEvent>(made => _newest = made.IsNew ? made.Master : _newest);
        _events.On<PushNpcEvent>(made => _newest = made.IsNew ? made.Master : _newest);
        var isFresh = WorldManager.LoadWorld(mapId, worldInfo, Row.MapScale / 10000f);
        if (WorldManager.GetCurrentWorldIndex() != mapId)
        {
            _events.Dispose();
            return false;
        }

        Analyzer.BugTrack160Level.LoadWorldFinish();
        // A run that gave way to another level's has left its time and stars in the record.
        if (isFresh)
            Record.ResetLevel();
        CurrencyHelper.ShowCurrencyMode(CurrencyUI.CurrencyBarMode.All);
        _mainUi = UIManager.OpenUI<LevelMainUI>();
        AudioManager.PlaySound(Configure.Audio.Level.LevelEntrance);
        AudioManager.StopAllMusic();
        After(MusicDelay, () => AudioManager.PlayMusic(Music));
        _events.On<MissionStateChangedEvent>(OnMissionStateChangedEvent);
        PlayerManager.PauseSys.PauseWorld(true);
        OnEnter();
        // Once is enough, if it was heard out. A second talk would be dropped, and the level's beginning with it.
        Record.IsTalkDue = Row.TalkID > 0
            && (Record.IsTalkDue || (isFresh && Record is { PassCount: 0, PlayCount: <= 1 }));
        if (Record.IsTalkDue && UIManager.IsClosed<TalkUI>())
            MiscHelper.DisplayTalk(Row.TalkID, ShowGoal);
        else
            ShowGoal();
        return true;

        void ShowGoal()
        {
            Record.IsTalkDue = false;
            _mainUi?.ShowGoal();
            AskToBegin();
        }
    }

    public abstract void Tick(float deltaTime);

    public void OnBackClick()
    {
        if (IsRunning)
            AskToLeave();
    }

    public virtual void Exit()
    {
        IsOver = true;
        _events.Dispose();
        _timers.ForEach(TimerManager.StopTimer);
        if (_won is not null)
            StarGifts.BringHome(_won); // who quits under the cheering gets all of it, too
        UIManager.CloseUI(_mainUi);
        MapSigns.Current?.AreHidden = false;
        WorldManager.UnloadWorld();
        PlayerManager.PauseSys.PauseWorld(false);
    }

    protected abstract void OnEnter();

    /// <summary>Shows the goal; <see cref="Begin"/> follows.</summary>
    protected abstract void AskToBegin();

    protected abstract void AskToLeave();

    /// <summary>Books the win, and answers with what opens its dialog.</summary>
    protected abstract Action Pass();

    protected virtual void HideHud() => _mainUi?.HideMissions();

    /// <summary>What was done while nobody listened counts now, else the level could never be won.</summary>
    protected void Begin()
    {
        PlayerManager.PauseSys.PauseWorld(false);
        for (var slot = Configure.Level.MISSION_COUNT; slot >= 0 && !IsOver; slot--)
            if (WorldManager.GetWorld()!.MissionSys.IsDone(slot))
                Complete(slot);
    }

    /// <summary>Large words say so. A question that is still open has become pointless.</summary>
    protected void End(int text, Action? afterWords = null)
    {
        IsOver = true;
        AudioManager.StopAllMusic();
        After(FanfareTime, static () => AudioManager.PlayMusic(Configure.Audio.Bg.LevelListUri));
        _mainUi?.SetRayCastMask(true);
        MapSigns.Current?.AreHidden = true;
        UIQueueHelper.Close<AddChallengeTimeUI>();
        UIQueueHelper.Close<ExitChallengeLevelUI>();
        UIQueueHelper.Close<ExitCommonLevelUI>();
        UIQueueHelper.Close<MessageBoxUI>();
        ToastHelper.ShowBig(Lang.Get(text), new Vector2(0, 200), 0.2f, afterWords);
    }

    /// <summary>The win counts at once. What it has set in motion may still land under the cheering.</summary>
    private void Victory()
    {
        var world = _won = WorldManager.GetWorld()!;
        End(TextId.LevelWon);
        world.Hush(true);
        EventManager.SendGuarded(new LevelVictoryEvent(LevelIndex));
        var showResult = Pass();
        StarGifts.BringHome(world);
        After(CheerTime, () => Finish(world, showResult, LongestWait));
    }

    private void Finish(GameWorld world, Action showResult, int patience)
    {
        if (!world.IsCalm && patience > 0)
        {
            After(0.5f, () => Finish(world, showResult, patience - 1));
            return;
        }
        StarGifts.BringHome(world);
        HideHud();
        showResult();
    }

    private void After(float seconds, Action call) => _timers.Add(TimerManager.AddTimer(seconds, call, 1));

    private void OnMissionStateChangedEvent(MissionStateChangedEvent evt)
    {
        if (WorldManager.GetWorld()?.MissionSys.GetMission(evt.Index) is not { } mission)
            return;
        Analyzer.ActMission.ProgressMission(mission);
        if (!mission.IsDone() || IsOver)
            return;
        Analyzer.ActMission.CollectMission(mission.ID);
        Complete(evt.Index);
    }

    private void Complete(int slot)
    {
        if (slot == 0)
            Victory();
        else
            EarnStar(slot);
    }

    /// <summary>Its reward comes once in a run.</summary>
    private void EarnStar(int slot)
    {
        if (Record.IsMissionCompleted(slot - 1) || WorldManager.GetWorld() is not { } world
            || world.MissionSys.GetMission(slot) is not { } mission)
            return;
        // First, since the reward itself may be what wins the level.
        Record.CompleteMission(slot - 1);
        StarGifts.Give(world, mission.Reward, _newest?.Position ?? world.GetScreenCenterToWorldPosition());
        world.GetMap().StartShake(-Vector2.UnitX, 0.15f, 0.03f);
    }
}
