/*
 * Places a small tip near a touched point, fills it from the config tables and closes it when its
 * second has run out. The point comes first in paramsList and the id second, which is the order
 * TipsHelper.AddTips passes them in.
 */
using OrvoFramework.Game;
using OrvoGame.Config;

namespace OrvoGame.UI;

/// <summary>A name and a description beside the finger, for a second. Opened with the point and an id.</summary>
public sealed class EntityTipUI() : BaseUI(UIDepthMode.Top, 20)
{
    /// <summary>To the sides of the screen.</summary>
    private const float Margin = 10;

    private float _showTime = 1;

    protected override void OnOpen(object?[] paramsList)
    {
        var (nameID, descID) = FindTexts((int)paramsList[1]!);
        Show("NameText", nameID);
        Show("DescText", descID);
        var size = UIRectTransform.Size;
        var place = (Vector2)paramsList[0]! + size * new Vector2(0.25f, 2);
        var edge = Configure.CanvasRoot.Rect!.Bounds.Max;
        // With an edge at 540 and a tip 200 wide, reach is 540 - 10 - 100 = 430. It must not be
        // negative, or Math.Clamp throws.
        var reach = edge.X - Margin - size.X / 2;
        // Too high a tip drops three heights from two above the point, to one below.
        UIRectTransform.AnchoredPosition = new Vector2(
            Math.Clamp(place.X, -reach, reach), place.Y > edge.Y ? place.Y - 3 * size.Y : place.Y);
    }

    protected override void OnTick(float deltaTime)
    {
        _showTime -= deltaTime;
        if (_showTime <= 0)
            UIManager.CloseUI(this);
    }

    /// <summary>
    /// A worker has no description, and an unknown id gives two nulls, which hide both labels.
    /// </summary>
    private static (int? NameID, int? DescID) FindTexts(int id) =>
        ConfigManager.Element[id] is { } element ? (element.NameID, element.DescribeID)
        : ConfigManager.Talent[id] is { } talent ? (talent.NameID, talent.DescID)
        : (ConfigManager.Npc[id]?.RaceNameID, null);

    private void Show(string path, int? textID)
    {
        SetActive(path, textID is not null);
        if (textID is { } id)
            this.SetText(path, Lang.Get(id));
    }
}
