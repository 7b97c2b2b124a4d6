/*
 * Plays particle effects at places on the map, mostly one named method per event. Nearly all go
 * through PlayElementParticleSfx, which picks the layer before or behind the elements and starts
 * the effect asynchronously; PlayInFront is its short form for effects that play once in front.
 * Two methods do more: the flying light is steered by a motion once its effect exists, and the
 * dust of a move lies in the element layer itself and is pushed back by depth.
 */
using OrvoFramework.Core.Motion;
using OrvoFramework.Game;
using OrvoGame.World;
using Resource;

namespace OrvoGame.Helper;

/// <summary>Effects on the map; they need a loaded world.</summary>
public static partial class WorldHelper
{
    /// <summary>
    /// A depth within the element layer, used for the dust in PlayMoveEffect; the other effects are
    /// put behind by their layer.
    /// </summary>
    private const float BehindElements = 9;

    /// <param name="isFront">Before all elements, or else behind them.</param>
    public static void PlayElementParticleSfx(
        Vector2 pos, bool isFront, AssetUri uri, bool isLoop = false, Action? finished = null,
        Action<ParticleSfx>? callback = null) => SfxManager.PlayParticleSfxAsync(
        WorldManager.GetMapLayer(isFront ? WorldLayerType.ElementFront : WorldLayerType.ElementBack),
        uri, callback, isLoop, pos, finished);

    /// <summary>
    /// Two effects, one before and one behind the elements. Only the burst behind carries finished,
    /// so that the caller is told once and not twice.
    /// </summary>
    public static void PlayMergeAnimation(Vector2 pos, Action? finished = null)
    {
        PlayInFront(pos, ResDefine.SfxWorld.EffCommonMerge, null);
        PlayElementParticleSfx(pos, false, ResDefine.SfxWorld.EffCommonMergeBurst, false, finished);
    }

    public static void PlayOpenOrbAnimation(Vector2 pos, Action? finished = null) =>
        PlayInFront(pos, ResDefine.SfxWorld.EffCommonBootyopen, finished);

    public static void PlayBoxOpenAnimation(Vector2 pos, Action? finished = null) =>
        PlayInFront(pos, ResDefine.SfxWorld.EffCommonBoxopen, finished);

    /// <summary>
    /// Both parts lie in front and neither reports its end, so a caller can't wait for this one.
    /// </summary>
    public static void PlayGrandOpenAnimation(Vector2 pos)
    {
        PlayInFront(pos, ResDefine.SfxWorld.EffMagicOpenU1, null);
        PlayInFront(pos, ResDefine.SfxWorld.EffMagicOpenU2, null);
    }

    public static void PlaySellAnimation(Vector2 pos, Action? finished = null) =>
        PlayInFront(pos, ResDefine.SfxWorld.EffHomeSell, finished);

    public static void PlayElementCureAnimation(Vector2 pos, Action? finished = null) =>
        PlayInFront(pos, ResDefine.SfxWorld.EffElementCure, finished);

    public static void PlayUnlockStoneAnimation(Vector2 pos, Action? finished = null) =>
        PlayInFront(pos, ResDefine.SfxWorld.EffHomeUnlock, finished);

    /// <summary>As an orb opens, but behind what gives the dew: that may be new, and is to be seen.</summary>
    public static void PlayGenerateBlessingAnimation(Vector2 pos, Action? finished = null) =>
        PlayElementParticleSfx(pos, false, ResDefine.SfxWorld.EffCommonBootyopen, false, finished);

    public static void PlayDeliverBlessingFillAnimation(Vector2 pos, Action? finished = null) =>
        PlayInFront(pos, ResDefine.SfxWorld.EffCureBlock, finished);

    /// <summary>
    /// Here the two parts enclose the elements: the first plays before them, the second behind.
    /// </summary>
    public static void PlayDeliverBlessingUnlockAnimation(Vector2 pos)
    {
        PlayElementParticleSfx(pos, true, ResDefine.SfxWorld.EffDeadlyCureU1);
        PlayElementParticleSfx(pos, false, ResDefine.SfxWorld.EffDeadlyCureU2);
    }

    /// <summary>A light that sets out within half a second, and goes where it has arrived.</summary>
    public static void PlayDeliverBlessingFlyAnimation(
        Vector2 beginPos, Vector2 endPos, float scale, float time, Action? finished = null)
    {
        // The effect loops, so it would not end by itself; Fly receives it through the callback
        // and stops it on arrival.
        PlayElementParticleSfx(beginPos, true, ResDefine.SfxWorld.EffLifePower, isLoop: true, callback: Fly);

        // The random wait spreads out lights that are sent together: with a time of 1, one arrives
        // 1 to 1.5 seconds after its motion starts. The move goes to endPos itself, not by that
        // distance, and finished is called before the light is stopped.
        void Fly(ParticleSfx light) => MotionManager.ExecuteMotion(light.GetTransform(), MotionHelper.Sequence()
            .SetScale(new Vector2(scale))
            .Wait(Host.Random.Range(0, 0.5f))
            .Move(time, new Vector3(endPos, 0), false)
            .Callback(finished)
            .Callback(light.Stop)
            .Flush());
    }

    /// <summary>Dust and a thud where something is put down.</summary>
    public static void PlayMoveEffect(Vector2Int tilePos)
    {
        // The depth can be set only when the effect has been made, hence the callback.
        SfxManager.PlayParticleSfxAsync(
            WorldManager.GetMapLayer(WorldLayerType.Element), ResDefine.SfxWorld.EffTransferItem,
            static sfx => sfx.GetTransform().Depth = BehindElements,
            position: MatrixUtil.TileIndexToWorldPos(tilePos));
        // Doesn't wait for the dust, which is loaded asynchronously.
        AudioManager.PlaySound(Configure.Audio.World.ElementClickMoveUri);
    }

    private static void PlayInFront(Vector2 pos, AssetUri uri, Action? finished) =>
        PlayElementParticleSfx(pos, true, uri, false, finished);
}
