/*
 * Runs on attach rather than on a tap: sound and effects come at once, and Spread follows as the
 * last step of a motion, when the element has shrunk away.
 */
using OrvoFramework.Core.Motion;
using OrvoFramework.Game;
using OrvoGame.Helper;

namespace OrvoGame.World.Element;

/// <summary>Heals the four tiles beside it as soon as it is active, then fades or becomes its successor.</summary>
public sealed class ElementBlessingStuffHandler(ElementMainEntity master) : ElementBaseHandler(master)
{
    public override void OnAttach()
    {
        AudioManager.PlaySound(
            Master.Fission is null ? Configure.Audio.World.YodelUri : Configure.Audio.World.BlessingCreateManyUri);
        WorldHelper.PlayGenerateBlessingAnimation(Master.Position);
        WorldHelper.PlayElementCureAnimation(Master.Position);
        Master.ExecuteMotion(
            MotionHelper.Sequence().Wait(0.5f).Scale(0.4f, Vector3.Zero, false).Callback(Spread).Flush());
    }

    private void Spread()
    {
        foreach (var side in TileGrid.Sides)
            World.UnlockSys.UnlockPosition(Tile + side);
        // The same test on Fission has chosen the sound in OnAttach. With a successor, OnFissure
        // ends the element's turn here in place of PopSelf.
        if (Master.Fission is { } successor)
            successor.OnFissure();
        else
            Master.PopSelf();
    }
}
