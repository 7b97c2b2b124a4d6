using OrvoFramework.Game;
using OrvoGame.Config;
using OrvoGame.Helper;
using OrvoGame.Player;
using OrvoGame.UI.Guide;
using OrvoGame.UI.Level;
using OrvoGame.World;
using UI.Extension;

namespace OrvoGame.UI;

/// <summary>
/// A conversation, a line per tap, for which the world stands still. Opened with the id of its first line, and what to
/// do at its end and at its beginning. With false behind them the world about it stays as light as it is.
/// </summary>
public sealed class TalkUI() : BaseUI(UIDepthMode.Top, 60)
{
    private const float SwitchDelay = 0.3f;
    private const float LeaveTime = 0.25f;
    private const int Left = 1;

    private static readonly string[] SpeakerParts = ["Avatar", "Deco", "Name"];

    private TypeWriterEffect _typeWriter = null!;
    private SceneObject _nextMark = null!;
    private Action? _callback;
    private Action? _begun;
    private int _firstId;
    private int _lastDirection = -1;
    private double _lastDisplayTime;
    private bool _isStarted;
    private bool _holdsBlocker;
    private bool _hasShade;

    /// <summary>None while it waits for its turn, and while it leaves.</summary>
    public TalkCfgLine? Line { get; private set; }

    /// <summary>To the next line or the end, unless the last step was only just now.</summary>
    public void GoOn()
    {
        if (Line is null || Host.Clock.RealSeconds - _lastDisplayTime < SwitchDelay)
            return;
        AudioManager.PlaySound(Configure.Audio.Home.TalkDialogSwitch);
        if (ConfigManager.Talk[Line.NextID] is { } next)
            Display(next);
        else
            Finish();
    }

    protected override void OnOpen(object?[] paramsList)
    {
        _firstId = (int)paramsList[0]!;
        (_callback, _begun) = (paramsList.ElementAtOrDefault(1) as Action, paramsList.ElementAtOrDefault(2) as Action);
        _hasShade = paramsList.ElementAtOrDefault(3) is not false;
        _typeWriter = GetComponent<TypeWriterEffect>("Dialog/Text")!;
        _nextMark = FindChild("Dialog/Next")!;
        AddClickEvent(GoOn, Configure.Audio.ClickUri);
        SetShown(false);
        StartWhenFree();
    }

    protected override void OnClose()
    {
        HoldBlocker(false);
        WorldManager.GetWorld()?.Hush(false);
    }

    protected override void OnTick(float deltaTime)
    {
        if (!_isStarted)
        {
            StartWhenFree();
            return;
        }
        _typeWriter.Advance(deltaTime);
        _nextMark.SetActive(!_typeWriter.IsTyping);
    }

    /// <summary>
    /// After a curtain, the deed itself, a banner's praise and the new worker. Only a tap sends that one away: no
    /// blocker then.
    /// </summary>
    private void StartWhenFree()
    {
        var world = WorldManager.GetWorld();
        world?.Hush(true);
        var isStirring = world is { IsCalm: false } || Curtain.IsSeen
            || UIManager.FindUI<StarChestEntranceUI>() is { IsCounting: true }
            || UIManager.FindUI<LevelMapUI>() is { IsWaking: true };
        var isWorkerShown = UIManager.IsOpened<GuideNewNpcShowUI>();
        var isPraising = UIManager.FindUI<GuideHeadUpUI>() is { IsClosed: false, IsFinish: true };
        HoldBlocker((isPraising || isStirring) && !isWorkerShown);
        if (isPraising || isWorkerShown || isStirring)
            return;
        _isStarted = true;
        if (ConfigManager.Talk[_firstId] is { } line)
        {
            SetShown(true);
            Display(line);
            PlayerManager.PauseSys.PauseFor(this);
            _begun?.Invoke();
            return;
        }
        UIManager.CloseUI(this);
        _callback?.Invoke();
    }

    private void HoldBlocker(bool holds)
    {
        if (holds == _holdsBlocker)
            return;
        _holdsBlocker = holds;
        if (holds)
            UIManager.OpenUI<RayCastMaskUI>();
        else
            UIManager.CloseUI<RayCastMaskUI>();
    }

    private void SetShown(bool isShown)
    {
        EnableTouched(isShown);
        SetActive("Shade", isShown && _hasShade);
        SetActive("Dialog", isShown);
    }

    private void Display(TalkCfgLine line)
    {
        (Line, _lastDisplayTime) = (line, Host.Clock.RealSeconds);
        var isLeft = line.Direction == Left;
        foreach (var part in SpeakerParts)
        {
            SetActive($"Dialog/Left{part}", isLeft);
            SetActive($"Dialog/Right{part}", !isLeft);
        }
        var side = isLeft ? "Dialog/Left" : "Dialog/Right";
        this.SetText($"{side}Name/Text", Lang.Get(line.NameID));
        ReplaceSprite($"{side}Avatar", true, WorldHelper.FormatIconNpcUri(line.Icon));
        _typeWriter.SetText(line.ContentID);
        _nextMark.SetActive(false);
        GetComponent<ClipPlayer>($"{side}Avatar")!.Play();
        if (line.Direction != _lastDirection)
            Play(isLeft ? "talkui_dialog_in_left" : "talkui_dialog_in_right");
        _lastDirection = line.Direction;
    }

    private void Finish()
    {
        Line = null;
        Play(_lastDirection == Left ? "talkui_dialog_out_left" : "talkui_dialog_out_right");
        GetComponent<ClipPlayer>("Shade")!.Play("fade-out");
        Tween.On(UITransform).Wait(LeaveTime).Call(() =>
        {
            _callback?.Invoke();
            UIManager.CloseUI(this);
        });
    }

    private void Play(string clip) => GetComponent<ClipPlayer>("Dialog")!.Play(clip);
}
