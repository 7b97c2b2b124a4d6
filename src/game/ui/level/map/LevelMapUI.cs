using OrvoFramework.Extend;
using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Level;
using Resource;

namespace OrvoGame.UI.Level;

/// <summary>
/// The way of isles, from the bottom up: the list stands on its head, and each row once more. Row 0 is the home isle,
/// row r level index r - 1. Opened with the sweep reward to tell of, or null.
/// </summary>
public sealed class LevelMapUI() : BaseUI(UIDepthMode.Normal, 0)
{
    private const int FILL_EMPTY_LEVEL_ITEM_COUNT = 1;
    private const int LiveRows = 10;
    private const float PinMoveTime = 0.4f;

    /// <summary>Until the mist that bursts off a new isle is at its thickest.</summary>
    private const float WakeTime = 0.15f;

    /// <summary>How far up the view a level stands that the map has jumped to.</summary>
    private const float EyeHeight = 0.55f;

    /// <summary>After this length the water's picture repeats.</summary>
    private const float WaterPeriod = 336;

    private static readonly AssetUri[] ITEMS_URLS =
    [
        ResDefine.UiLevelLevelsceneitems.LevelSceneItem01, ResDefine.UiLevelLevelsceneitems.LevelSceneItem02,
        ResDefine.UiLevelLevelsceneitems.LevelSceneItem03, ResDefine.UiLevelLevelsceneitems.LevelSceneItem04,
        ResDefine.UiLevelLevelsceneitems.LevelSceneItem05,
    ];

    private readonly List<LevelSceneItem> _itemList = [];
    private OrvoVerticalLoopView _loopView = null!;
    private LevelPin _pin = null!;
    private PowerTip _powerTip = null!;
    private RectPlacement _water = null!;

    /// <summary>The isle that the last win has opened lies in its mist until the pin is there.</summary>
    private int? _newLevel;

    /// <summary>To which the pin walks when the map is seen.</summary>
    private int? _nextLevel;

    /// <summary>The mist over a new isle hasn't lifted yet.</summary>
    public bool IsWaking => _newLevel is not null;

    private static int LastLevel => LevelManager.LevelCount - 1;

    public void EnableDrag(bool value) => _loopView.Enabled = value;

    public void SetViewToLevel(int levelIndex)
    {
        var row = Math.Clamp(levelIndex, 0, LastLevel) + FILL_EMPTY_LEVEL_ITEM_COUNT;
        var view = _loopView.Viewport!.Size.Y;
        var place = _loopView.ItemOffset + (row + 0.5f) * _loopView.ItemSize.Y + LevelSceneItem.GetOffset(row).Y;
        var end = Math.Max(_loopView.Content!.Size.Y - view, 0);
        _loopView.StopMotion();
        _loopView.SetContentAnchoredPosition(new Vector2(0, Math.Clamp(place - view * EyeHeight, 0, end)));
    }

    public void SetPinToLevel(int level) => _pin.Set(level, FindLevelItem(level));

    public void MovePinToLevel(int level, float duration)
    {
        if (FindLevelItem(level) is { } item)
            _pin.Move(item, duration);
    }

    /// <summary>Null for a level far from the view.</summary>
    public LevelSceneItem? FindLevelItem(int levelIndex)
    {
        foreach (var item in _itemList)
            if (item.LevelIndex == levelIndex)
                return item;
        return null;
    }

    public Vector3 GetLevelItemStarPos(int levelIndex, int starIndex) =>
        FindLevelItem(levelIndex)?.FindChild($"Content/Progress/Star{starIndex}")?.Position ?? Vector3.Zero;

    protected override void OnOpen(object?[] paramsList)
    {
        if (paramsList is [SweepRewardInfo sweep])
        {
            MessageBoxHelper.ShowBox(
                TextId.WelcomeBack, TextId.SweepGiftWaits, TextId.MessageOK, null,
                WorldHelper.GetElementOrNpcIconUri(sweep.RewardId));
            Analyzer.DlgWinbox.Show(sweep.Level, sweep.WinCount);
        }

        var (current, latest) = (LevelManager.Info.CurrentLevelIndex, LevelManager.Info.LatestLevelIndex);
        _newLevel = latest - current == 1 && latest <= LastLevel ? latest : null;
        _pin = new LevelPin(FindChild("LoopViewV/Viewport/Content/Pin")!, UICanvas.SortingOrder + 1);
        _powerTip = new PowerTip(FindChild("PowerTip")!, UICanvas.SortingOrder + 2);
        Listen<UserPowerChangedEvent>(_powerTip.OnPowerChanged);
        _water = FindChild("Water")!.AddRect();
        _loopView = GetComponent<OrvoVerticalLoopView>("LoopViewV")!;
        _loopView.Moved += MoveWater;
        var rows = LevelManager.LevelCount + FILL_EMPTY_LEVEL_ITEM_COUNT;
        var first = Math.Min(current, LastLevel) - 1;
        _loopView.Initialize(rows, first, OnCreateItem, OnDeleteItem, OnUpdateItem, LiveRows);
        CurrencyHelper.ShowCurrencyMode(CurrencyUI.CurrencyBarMode.Gem);
        AudioManager.PlayMusic(Configure.Audio.Bg.LevelListUri);
        LocateLevel();
    }

    protected override void OnClose()
    {
        _pin.TakeOff();
        _loopView.DeInitialize();
    }

    protected override void OnTick(float deltaTime)
    {
        _powerTip.Tick(deltaTime);
        _itemList.ForEach(static item => item.FadeName());
        if (_nextLevel is not { } next || Curtain.IsSeen)
            return;
        _nextLevel = null;
        MovePinToLevel(next, PinMoveTime);
        if (_newLevel is not null)
            Tween.On(UITransform).Wait(PinMoveTime).Call(PlayWaking).Wait(WakeTime).Call(Wake);
    }

    /// <summary>The pin walks on from a level that has opened the next one, and from a finished challenge.</summary>
    private void LocateLevel()
    {
        var current = LevelManager.Info.CurrentLevelIndex;
        SetViewToLevel(_newLevel ?? current);
        SetPinToLevel(Math.Clamp(current, 0, LastLevel));
        _nextLevel = _newLevel
            ?? (current < LastLevel && new LevelEntry(current).IsFinished ? current + 1 : null);
    }

    private void PlayWaking() => SfxManager.PlayParticleSfx(
        FindLevelItem(_newLevel!.Value)?.FindChild("Content/Scenery"), ResDefine.SfxLevel.EffNewLevel);

    private void Wake()
    {
        var level = _newLevel!.Value;
        _newLevel = null;
        FindLevelItem(level)?.Refresh(level, LevelSceneItem.Status.Unlock);
    }

    private void MoveWater() => _water.AnchoredPosition = new Vector2(0, -_loopView.ContentPosition.Y % WaterPeriod);

    private OrvoLoopViewItem OnCreateItem(int index)
    {
        var row = AssetManager.CreateTemplateSync(ITEMS_URLS[index % ITEMS_URLS.Length])!;
        var item = new LevelSceneItem(row) { Rotation = 180 };
        _itemList.Add(item);
        return new OrvoLoopViewItem(row, item);
    }

    private void OnUpdateItem(int index, OrvoLoopViewItem row)
    {
        var item = (LevelSceneItem)row.Param!;
        var level = index - FILL_EMPTY_LEVEL_ITEM_COUNT;
        // Farther isles are drawn first, so that each way runs in under both of its shores.
        row.Obj.SiblingIndex = level > item.LevelIndex ? 0 : row.Obj.Parent!.ChildCount - 1;
        var isOpen = level <= LevelManager.Info.LatestLevelIndex && level != _newLevel;
        item.Refresh(level, isOpen ? LevelSceneItem.Status.Unlock : LevelSceneItem.Status.Lock);
        _pin.OnRefreshed(item);
    }

    private void OnDeleteItem(OrvoLoopViewItem row)
    {
        var item = (LevelSceneItem)row.Param!;
        _itemList.Remove(item);
        item.Dispose();
        AssetManager.DeleteAsset(row.Obj);
    }
}
