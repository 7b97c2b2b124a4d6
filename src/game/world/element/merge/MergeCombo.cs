/*
 * Decides whether a merge result merges again at once, and answers each merge with sound and
 * effects. The depth counts the merges in a row and is raised by one in GoesOn; Answer is told
 * whether the row goes on and calls Reward only at its end.
 */
using OrvoFramework.Core.Log;
using OrvoFramework.Game;
using OrvoGame.Config;
using OrvoGame.Helper;
using OrvoGame.Player;
using OrvoGame.UI;
using Resource;

namespace OrvoGame.World.Element;

/// <summary>Merges in a row: each sounds higher than the last, and their end is praised and rewarded.</summary>
internal static class MergeCombo
{
    /// <summary>Lets the first result of a merge go on into the next, if it can.</summary>
    public static bool GoesOn(ElementLayer layer, ElementMainEntity result, int depth) =>
        (!WorldHelper.IsCampWorld() || PlayerManager.SettingSys.IsMergeCombo())
        && layer.MergeController.CheckMerge(result, result.Location.Position, depth + 1);

    public static void Answer(ElementLayer layer, ElementMainEntity result, int depth, bool goesOn)
    {
        // A single merge that leads nowhere sounds by its result's quality; in a row the depth
        // sets the step.
        PlayStep(Configure.Audio.World.MergeProduceUri, goesOn || depth != 1 ? depth : (int)result.Cfg.Quality);
        if (result.Cfg.Quality >= WorldQuality.Legendary)
            WorldHelper.PlayElementParticleSfx(
                result.Middle + new Vector2(0, 0.5f), false, ResDefine.SfxCommon.EffCommonHighlevel);
        if (!goesOn && depth >= 2)
            Reward(layer, result, depth);
    }

    private static void Reward(ElementLayer layer, ElementMainEntity result, int combo)
    {
        var place = layer.GetWorldPosition(result.Location.Position);
        PlayStep(Configure.Audio.World.MergeComboUri, combo);
        var orbs = layer.GetWorld().GetLootOrbLayer();
        // The key joins quality and length: quality 3 after 2 merges looks up 30002. Without such
        // a row there is no orb, but sound and label still come.
        if (ConfigManager.Combo[(int)result.Cfg.Quality * 10000 + combo] is { } row
            && orbs.PushTableOrb(place, row.OrbID, TextId.Combo) is { } orb)
            WorldHelper.RandomMoveComboLootOrb(orb);
        LabelHelper.ShowComboFloatLabel(layer.GetMapLayer(WorldLayerType.ElementFront), place, combo);
        OLogger.OInfo("Merge Combo : {0}", combo);
    }

    /// <summary>
    /// Steps count from 1 and the last sound serves for all beyond it: with five sounds, step 7
    /// plays index 4, and step 0 plays the first. The array must not be empty, or Math.Clamp
    /// throws.
    /// </summary>
    private static void PlayStep(AssetUri[] sounds, int step) =>
        AudioManager.PlaySound(sounds[Math.Clamp(step, 1, sounds.Length) - 1]);
}
