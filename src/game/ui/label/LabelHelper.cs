/*
 * Creates short-lived labels from templates and lets each run a motion that ends in its removal.
 * The public methods choose template, text and motion, and Show does the common work: create,
 * place, prepare through the begin callback, then start the motion. In begin the text is written
 * and measured, so that MapSigns can find room for the label before it moves. Methods that return
 * a Label give null when nothing was shown.
 */
using System.Globalization;
using OrvoFramework.Core.Motion;
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Helper;
using OrvoGame.Player.Currency;
using Resource;

namespace OrvoGame.UI;

/// <summary>Numbers, names and cheers that pop out of the map. Each is gone at the end of its motion.</summary>
public static class LabelHelper
{
    private const float GainRise = 1;

    /// <summary>Nothing below 1.</summary>
    public static Label? ShowWorldPointFloatLabel(SceneObject? parent, Vector2 position, int value) =>
        value < 1 ? null : ShowWorldFloatLabel(parent, position, value);

    /// <summary>
    /// Unlike the point label above, this one also shows zero and losses.
    /// </summary>
    public static Label? ShowWorldFloatLabel(SceneObject? parent, Vector2 position, int value) =>
        ShowWorldFloatLabel(parent, position, Signed(value));

    public static Label? ShowWorldFloatLabel(SceneObject? parent, Vector2 position, string message)
    {
        return Show(ResDefine.UiWorld.WorldFloatText, parent, position, LabelMotions.Drift(), begin: Begin)
            ?.Get<Label>();

        void Begin(SceneObject item)
        {
            // The text must be written before it is measured, since the area kept clear depends on
            // its width and height.
            var label = Write(item, message)!;
            var (top, size) = (item.Rect!.Size.Y / 2, new Vector2(label.MeasuredWidth, label.MeasuredHeight));
            MapSigns.ShowWhole(
                item, LabelMotions.WayOfDrift(top, size), SceneHelper.CanvasScale, LabelMotions.DriftRise,
                WordsKind.Number);
        }
    }

    /// <summary>Nothing for 0.</summary>
    public static Label? ShowWorldCurrencyLabel(SceneObject? parent, Vector2 position, CurrencyType type, int value)
    {
        // The result is the label of the child "ValueText", not of the item itself, which also
        // holds the icon.
        return value == 0
            ? null
            : Show(ResDefine.UiWorld.WorldCurrencyText, parent, position, LabelMotions.Rise(GainRise), begin: Begin)
                ?.Find("ValueText")?.Get<Label>();

        void Begin(SceneObject item)
        {
            Write(item, type, value);
            // The number's width changes the item's bounds, so they are rebuilt before KeepInView
            // gets them.
            Host.Layout.Rebuild(item);
            MapSigns.KeepInView(item, item.Rect!.Bounds, SceneHelper.CanvasScale, GainRise);
        }
    }

    /// <summary>In a window.</summary>
    public static Label? ShowCurrencyLabel(SceneObject? parent, Vector2 position, CurrencyType type, int value) =>
        Write(
            Show(ResDefine.UiWorld.WorldCurrencyText, parent, position, LabelMotions.Rise(30), isOnMap: false),
            type, value);

    public static Label? ShowNewItemLabel(SceneObject? parent, Vector2 position, string message)
    {
        // Starts 1.3 units above the given position, clear of the thing it names.
        var place = position + new Vector2(0, 1.3f);
        return Show(ResDefine.UiWorld.WorldNewItemText, parent, place, LabelMotions.NewItem(), begin: Begin)
            ?.Get<Label>();

        void Begin(SceneObject item)
        {
            var label = Write(item, message)!;
            // The area is centred on the item: a text of 4 by 1 covers from (-2, -0.5) to (2,
            // 0.5).
            var size = new Vector2(label.MeasuredWidth, label.MeasuredHeight);
            MapSigns.ShowWhole(
                item, Rect.FromCorners(-size / 2, size / 2), SceneHelper.CanvasScale, LabelMotions.NewItemRise);
        }
    }

    public static void ShowWorldBonusLabel(SceneObject? parent, Vector2 position) =>
        Show(
            ResDefine.UiWorld.WorldBonusText, parent, position, LabelMotions.Bonus(),
            begin: static cheer => MakeRoomForCheer(cheer, LabelMotions.BonusSize));

    /// <summary>A combo beyond the pictures gets those of the highest.</summary>
    public static void ShowComboFloatLabel(SceneObject? parent, Vector2 position, int combo)
    {
        var cheers = Configure.World.ComboImage;
        // Keeps the combo within the keys: with pictures for 3 to 6, a combo of 9 becomes 6 and
        // one of 2 becomes 3. The table must not be empty, or Min throws, and its keys need to run
        // without gaps for the lookup in Begin. The motion and the size use the clamped number
        // too.
        combo = Math.Clamp(combo, cheers.Keys.Min(), cheers.Keys.Max());
        Show(ResDefine.UiWorld.WorldComboText, parent, position, LabelMotions.Combo(combo), begin: Begin);

        void Begin(SceneObject cheer)
        {
            UIHelper.ReplaceSprite(cheer.Get<Image>(), isNativeSize: true, Host.Random.Pick(cheers[combo]));
            MakeRoomForCheer(cheer, LabelMotions.SizeOf(combo));
        }
    }

    /// <summary>It pops up to its place above the thing, and drifts on from there.</summary>
    private static void MakeRoomForCheer(SceneObject cheer, float growth)
    {
        // Room is kept for the cheer at its full growth, not at the size it has in the template.
        var size = cheer.Rect!.Size * growth;
        // Dividing by the canvas scale turns map units into the item's own: at a scale of 0.01 a
        // height of 1 becomes 100.
        var middle = new Vector2(0, LabelMotions.CheerHeight / SceneHelper.CanvasScale);
        MapSigns.ShowWhole(
            cheer, Rect.FromCorners(middle - size / 2, middle + size / 2), SceneHelper.CanvasScale,
            LabelMotions.CheerRise, WordsKind.Cheer);
    }

    /// <summary>
    /// The first pattern also serves zero: 5 gives "+5", -3 gives "-3" and 0 gives "+0".
    /// </summary>
    private static string Signed(int value) => value.ToString("+0;-0", CultureInfo.InvariantCulture);

    private static SceneObject? Show(
        AssetUri uri, SceneObject? parent, Vector2 position, MotionContainer motion, bool isOnMap = true,
        Action<SceneObject>? begin = null)
    {
        // The parent is tested first, so no item is created that would have nowhere to go. Callers
        // must cope with null.
        if (!parent.Exists() || AssetManager.CreateTemplateSync(uri) is not { } item)
            return null;
        item.SetParent(parent);
        item.LocalPosition = new Vector3(position, 0);
        if (isOnMap)
            SceneHelper.AttachCanvas(item);
        // Must come before the motion starts: begin sets the contents and may shift the item, and
        // the motion then sets out from there.
        begin?.Invoke(item);
        MotionManager.ExecuteMotion(item, motion.Flush());
        return item;
    }

    /// <summary>
    /// A missing item or label passes through as null, so callers can hand on the result of Show
    /// untested.
    /// </summary>
    private static Label? Write(SceneObject? item, string text)
    {
        var label = item?.Get<Label>();
        label?.Text = text;
        return label;
    }

    private static Label? Write(SceneObject? item, CurrencyType type, int value)
    {
        item.SetSprite("IconImage", MiscHelper.GetCurrencyUri(type));
        return Write(item?.Find("ValueText"), Signed(value));
    }
}
