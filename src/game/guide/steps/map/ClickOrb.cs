/*
 * Points a hand at the first loot orb that holds the element. Without such an orb, or when the
 * world is about to unload, the step aborts.
 */
using OrvoGame.UI.Guide;
using OrvoGame.World;

namespace OrvoGame.Guide;

/// <summary>A hand on the loot orb that holds a thing.</summary>
public sealed class ClickOrb(int elementId) : MapStep
{
    private const int AboveOrbs = 12;

    protected override void OnStart()
    {
        var orbs = WorldManager.GetWorld()?.GetLootOrbLayer().GetLootOrbList();
        if (orbs?.FirstOrDefault(orb => orb.Info.Holds(elementId)) is not { } found)
        {
            Abort();
            return;
        }

        // Opening another orb that holds the same element finishes the step too.
        FinishOn<PreOpenLootOrbEvent>(evt => evt.Entity.Info.Holds(elementId));
        AbortOn<PreUnloadWorldEvent>();
        BringIntoView(found.GetTransform());
        ShowHand(found.GetTransform(), Vector2.UnitY, HandMotionType.ClickElement)?.UICanvas.SortingOrder = AboveOrbs;
    }
}
