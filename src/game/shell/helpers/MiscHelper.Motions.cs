/*
 * Builds short motion sequences for scene objects and either runs them through MotionManager or
 * returns them to the caller. Clicking and breathing share Pulse and differ in its repeat flag,
 * while the longer UI shake is put together from Shake. PlayFlyItems gives each copy its own curve
 * inside a parallel group, and PlayFlyItem moves the copy, destroys it and reports back. The
 * group's callback hangs on those reports, so a copy that could not be made has to report too.
 */
using OrvoFramework.Core.Async.Group;
using OrvoFramework.Core.BezierCurve;
using OrvoFramework.Core.Motion;
using OrvoFramework.Game;
using OrvoFramework.Helper;

namespace OrvoGame.Helper;

/// <summary>Widgets that bounce, breathe, shake and fly.</summary>
public static partial class MiscHelper
{
    /// <summary>
    /// The scale is set outright and not read from the target, so a widget that doesn't rest at a
    /// scale of one must pass its own originScale.
    /// </summary>
    public static void PlayButtonClickActor(SceneObject target, Vector3? originScale = null) =>
        MotionManager.ExecuteMotion(target, Pulse(originScale ?? Vector3.One, 1.15f, 0.15f, isRepeat: false));

    public static void PlayBreathe(SceneObject target, float factor, float time, Vector3? originScale = null) =>
        MotionManager.ExecuteMotion(target, Pulse(originScale ?? Vector3.One, factor, time, isRepeat: true));

    /// <summary>Twice, with a rest between.</summary>
    public static BaseMotion CreateUIShakeMotion() => Shake(Shake(MotionHelper.Sequence()).Wait(0.5f)).Flush();

    public static BaseMotion CreateUIQuickShakeMotion() =>
        MotionHelper.Sequence().Rotate(0.1f, -30).Rotate(0.2f, 30).Rotate(0.1f, 0).Flush();

    /// <summary>Copies of a template, each on a curve of its own between two places in the world.</summary>
    /// <param name="finished">When the last one has arrived.</param>
    public static void PlayFlyItems(
        SceneObject parent, AssetUri uri, Vector2 beginPos, Vector2 endPos, float duration, int count, Action? finished)
    {
        // The copies become children of parent and are moved by LocalPosition, so both ends are
        // turned into its canvas coordinates first.
        var begin = UIHelper.WorldPosToCanvasPos(parent, new Vector3(beginPos, 0));
        var end = UIHelper.WorldPosToCanvasPos(parent, new Vector3(endPos, 0));
        var group = GroupManager.CreateParallelGroup(finished);
        for (var i = 0; i < count; i++)
            group.CreateItem(item =>
            {
                // The bend is measured from the start, not from the middle: a draw of 300 puts it
                // about (212, -212) from begin, before the random shift.
                var bend = begin + Vector2.Normalize(new Vector2(1, -1)) * Host.Random.Range(250, 350);
                var curve = BezierCurveFactory.CreateBezierCurve(
                    begin, bend + MathHelper.RandVec2(50), end, BezierCurveModulateMode.In);
                // A duration of 1 becomes 0.8 to 1.2 seconds, so the copies arrive apart; keep it
                // above 0.2 or a flight could get no time at all.
                PlayFlyItem(CreateFlyItem(parent, uri), curve, duration + Host.Random.Range(-0.2f, 0.2f), item.Done);
            });
        group.Execute();
    }

    /// <summary>Flies along the curve and is gone.</summary>
    public static void PlayFlyItem(SceneObject? target, IBezierCurve curve, float duration, Action? finished)
    {
        // CreateFlyItem gives null when the template can't be made; calling finished here still
        // lets the group complete.
        if (!target.Exists())
        {
            finished?.Invoke();
            return;
        }
        // Placed at the curve's start before the motion runs, so that it doesn't show at the
        // template's own position.
        target.LocalPosition = new Vector3(curve.Lerp(0), 0);
        // Destroy comes before the callback, so finished must not count on the target.
        MotionManager.ExecuteMotion(
            target, MotionHelper.Sequence().BezierMove(duration, curve).Destroy().Callback(finished).Flush());
    }

    private static SceneObject? CreateFlyItem(SceneObject parent, AssetUri uri)
    {
        var item = AssetManager.CreateTemplateSync(uri);
        if (item is null)
            return null;
        item.SetParent(parent);
        // A canvas with sorting of its own lets the copy be ordered apart from its parent.
        item.GetOrAdd<Canvas>().OverridesSorting = true;
        EngineHelper.AddSortingOrder(item, Configure.FlyItemSortInOrder);
        return item;
    }

    /// <summary>
    /// Each way takes the given time, so a breath with time 2 lasts 4 seconds. Ending on the
    /// starting scale lets a repeat join without a jump.
    /// </summary>
    private static BaseMotion Pulse(Vector3 scale, float factor, float time, bool isRepeat) =>
        MotionHelper.Sequence(isRepeat)
            .SetScale(new Vector2(scale.X, scale.Y))
            .Scale(time, scale * factor, false)
            .Scale(time, scale, false)
            .Flush();

    /// <summary>
    /// Adds 0.8 seconds: 0.1 to grow and tilt, three swings of 0.2, and 0.1 back to rest.
    /// CreateUIShakeMotion chains two of these directly and puts its half second of waiting after
    /// the second.
    /// </summary>
    private static MotionContainer Shake(MotionContainer sequence) => sequence
        .BeginParallel().Scale(0.1f, new Vector3(1.3f, 1.3f, 0), false).Rotate(0.1f, -15).EndParallel()
        .Rotate(0.2f, 30).Rotate(0.2f, -30).Rotate(0.2f, 30)
        .BeginParallel().Scale(0.1f, new Vector3(1, 1, 0), false).Rotate(0.1f, 0).EndParallel();
}
