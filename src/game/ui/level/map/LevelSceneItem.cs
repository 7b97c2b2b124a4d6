/*
 * Draws one row of the level map and answers taps on it. LevelMapUI creates the items, calls
 * Refresh when a row is bound to a level, and FadeName on its ticks. Refresh settles the level and
 * the status first, then shows the isle or home, and ends with UpdateGraphic, which reads both
 * fields. LevelPin takes its icon and its place on the isle from here.
 */
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Data.Instruction;
using OrvoGame.Level;

namespace OrvoGame.UI.Level;

/// <summary>An isle of the level map and the way to it. The map binds it to one level after another.</summary>
public sealed class LevelSceneItem : GameEntity
{
    /// <summary>Where the isles lie in their rows. The pictures of the ways are drawn for these.</summary>
    private static readonly Vector2[] OFFSETS =
        [new(-209, -261), new(35, -184), new(-96, -118), new(-65, -93), new(-220, -106), new(160, -156)];

    /// <summary>So far below the upper edge of the screen the counters begin.</summary>
    private const float CounterHeight = 90;

    private readonly IsleScenery _scenery;
    private readonly CanvasGroup _name;
    private readonly MouseLight _light;
    /// <summary>
    /// Stands for no level until the first Refresh, so that LevelMapUI.FindLevelItem can't match an
    /// unbound item.
    /// </summary>
    private LevelEntry _level = new(int.MinValue);
    private Status _status;

    /// <summary>
    /// The row's object stays the map's: it is kept out of this entity's own clean-up, and
    /// LevelMapUI.OnDeleteItem deletes it after Dispose.
    /// </summary>
    public LevelSceneItem(SceneObject row)
        : base(nameof(LevelSceneItem), row, notDeleteAsset: true)
    {
        _scenery = new IsleScenery(FindChild("Content/Scenery")!);
        _name = FindChild("Content/NameText")!.GetOrAdd<CanvasGroup>();
        _light = FindChild("Content/ClickArea")!.Add<MouseLight>();
        UIHelper.AddClickEvent(
            _light.Object, OnClick, Configure.Audio.ClickUri, EventSystemType.ClickTap);
    }

    public enum Status
    {
        Unlock,
        Lock,
    }

    /// <summary>-1 for the home isle.</summary>
    public int LevelIndex => _level.Index;

    /// <summary>
    /// The pattern repeats after six rows: row 7 lies like row 1, at (35, -184). A negative row
    /// would fall outside the array.
    /// </summary>
    public static Vector2 GetOffset(int row) => OFFSETS[row % OFFSETS.Length];

    /// <summary>A level that the tables don't describe is shown locked, without a name.</summary>
    public void Refresh(int levelIndex, Status status)
    {
        _level = new LevelEntry(levelIndex);
        _status = _level.Row is null ? Status.Lock : status;
        SetName($"LevelSceneItem_{levelIndex}");
        // Home has level index -1 and row 0, so the row is one above the level index.
        FindChild("Content")!.LocalPosition = new Vector3(GetOffset(levelIndex + 1), 0);
        var isLevel = levelIndex >= 0;
        var isAsleep = isLevel && _status == Status.Lock;
        _light.Part = FindChild(isLevel ? "Content/Scenery/Isle" : "Content/Home");
        SetActive("Content/Home", !isLevel);
        SetActive("Content/Scenery", isLevel);
        if (isLevel)
            _scenery.Show(_level, isAsleep);
        SetActive("Content/Mist", isAsleep);
        SetActive("Content/NameText", isLevel);
        UpdateGraphic();
    }

    public override void Tick(float deltaTime)
    {
    }

    /// <summary>None looks out above the counters or between them.</summary>
    public void FadeName()
    {
        var canvas = Configure.CanvasRoot;
        // Depth is measured down from the canvas's upper edge: at 90 or less the name is
        // invisible, at 100 half visible, and from 110 on fully visible.
        var depth = canvas.Rect!.Bounds.Max.Y - canvas.WorldToLocal(_name.Object.Position).Y;
        _name.Alpha = Math.Clamp((depth - CounterHeight) / 20, 0, 1);
    }

    public AssetUri? GetLevelIcon() => _level.Icon;

    public SceneObject GetPinParent() => FindChild("Content/ClickArea/PinHolder")!;

    private void UpdateGraphic()
    {
        const string Mark = "Content/ClickArea/MarkImage";
        var isOpen = _status == Status.Unlock;
        // UnlockLevel is the picture for a level that is still locked; whether it is a challenge
        // changes the picture only once it is open.
        var face = !isOpen ? Configure.Level.UnlockLevel
            : _level.IsChallenge ? Configure.Level.ChallengeLevel
            : Configure.Level.CommonLevel;
        FindChild(Mark).SetSprite(face);
        GetTransform().SetText("Content/NameText", _level.Row?.LangName ?? "");
        GetTransform().SetText($"{Mark}/Number", $"{_level.ID}");
        // A finished level shows VictoryImage in place of the mark, and home shows no mark.
        SetActive(Mark, LevelIndex >= 0 && !_level.IsFinished);
        SetActive($"{Mark}/Number", isOpen);
        SetActive($"{Mark}/Lock", !isOpen);
        SetActive($"{Mark}/Clock", _level.IsChallenge);
        SetActive("Content/IconImage", isOpen);
        SetActive("Content/VictoryImage", _level.IsFinished);
        SetActive("Content/Progress", isOpen && _level.HasStars);
        for (var star = 0; star < Configure.Level.MISSION_COUNT; star++)
            SetActive($"Content/Progress/Star{star}", _level.HasStar(star));
    }

    private void OnClick()
    {
        if (LevelIndex < 0)
        {
            GoHome();
            return;
        }
        // Taps on locked levels are reported too, as this comes before the check.
        Analyzer.ScrMap.ClickLevel(_level.DetailID, _level.PassCount, _level.Record?.PlayCount ?? 0);
        // This goes by the latest level and not by _status, so an isle that the map still draws in
        // its mist passes as well.
        if (_level.Row is not null && LevelIndex <= LevelManager.Info.LatestLevelIndex)
            LevelEntry.OpenDialog(LevelIndex);
        else
            ToastHelper.Show(Lang.Get(
                TextId.WinIsleFirst, new LevelEntry(LevelManager.Info.LatestLevelIndex).Row?.LangName));
    }

    private static void GoHome()
    {
        if (InstructionDataManager.Instance.GetCapacityState(InstructionActionType.OpenLevelToCamp))
            Ferry.ToCamp();
        else
            ToastHelper.Show(Lang.Get(TextId.ThreeLanternsFirst));
    }
}
