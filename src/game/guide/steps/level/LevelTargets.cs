/*
 * Finds the level dialogs, their start button and the isles of the map. A lookup gives null while
 * a window or child is missing, and the pointing step then takes its pointer away.
 */
using OrvoFramework.Game;
using OrvoGame.UI.Level;

namespace OrvoGame.Guide;

/// <summary>What the steps on the way into a level point at, be it with a mask or a hand.</summary>
internal static class LevelTargets
{
    public static bool IsDialog(Type type) =>
        type == typeof(LevelDetailUI) || type == typeof(ChallengeDetailUI) || type == typeof(GuideLevelDetailUI);

    public static BaseUI? FindDialog() =>
        Open<GuideLevelDetailUI>() ?? Open<LevelDetailUI>() ?? Open<ChallengeDetailUI>();

    public static SceneObject? FindStartButton() => FindDialog()?.FindChild("Dialog/Content/StartButton");

    public static SceneObject? FindIsle(int level) =>
        UIManager.FindUI<LevelMapUI>()?.FindLevelItem(level)?.FindChild("Content/GuideMask");

    public static void ShowIsle(int level) => UIManager.FindUI<LevelMapUI>()?.SetViewToLevel(level);

    public static Action HoldIsle(int level)
    {
        // A step locks only a target it has just found, and FindIsle finds it through this same
        // map, so the map is there.
        var map = UIManager.FindUI<LevelMapUI>()!;
        map.SetViewToLevel(level);
        map.EnableDrag(false);
        return () => map.EnableDrag(true);
    }

    private static BaseUI? Open<T>()
        where T : BaseUI => UIManager.FindUI<T>() is { IsClosed: false } dialog ? dialog : null;
}
