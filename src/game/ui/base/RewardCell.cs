using OrvoFramework.Game;
using OrvoGame.Helper;

namespace OrvoGame.UI;

/// <summary>How windows show a thing or a worker, by its id. The layouts name the parts.</summary>
internal static class RewardCell
{
    public static string FormatCount(int count) => Configure.Home.Multiply + count;

    public static string FormatLevel(int level) => Lang.Get(TextId.LevelNumber, level);

    public static void ShowIcon(this WidgetRoot window, string path, int id) => window.UITransform.ShowIcon(path, id);

    public static void ShowIcon(this SceneObject cell, string path, int id) =>
        cell.SetSprite(path, WorldHelper.GetElementOrNpcIconUri(id));

    /// <inheritdoc cref="ShowThing(SceneObject, string, int)"/>
    public static void ShowThing(this WidgetRoot window, string path, int id) => window.UITransform.ShowThing(path, id);

    /// <summary>An icon that opens a closer look.</summary>
    public static void ShowThing(this SceneObject cell, string path, int id)
    {
        cell.ShowIcon(path, id);
        ElementDetailHelper.Remove(cell.Find(path));
        ElementDetailHelper.AddClickEvent(cell.Find(path), id);
    }

    /// <summary>Icon and count, and the name where the cell has a place for it.</summary>
    public static void ShowReward(
        this SceneObject cell, int id, int count, string iconPath = "Icon", string countPath = "Count",
        string namePath = "NameText")
    {
        cell.ShowIcon(iconPath, id);
        cell.SetText(countPath, FormatCount(count));
        cell.SetText(namePath, WorldHelper.GetElementOrNpcName(id));
    }
}
