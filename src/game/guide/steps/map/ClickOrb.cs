using OrvoGame.UI.Guide;
using OrvoGame.World;
using OrvoGame.World.LootOrb;

namespace OrvoGame.Guide;

/// <summary>A hand on the loot orb that holds a thing.</summary>
public sealed class ClickOrb(int elementId) : MapStep
{
    private const int AboveOrbs = 12;

    internal static bool Holds(LootOrbEntity orb, int elementId) =>
        orb.Info.ItemList.Exists(item => item.ID == elementId);

    protected override void OnStart()
    {
        var orbs = WorldManager.GetWorld()?.GetLootOrbLayer().GetLootOrbList();
        if (orbs?.FirstOrDefault(orb => Holds(orb, elementId)) is not { } found)
        {
            Abort();
            return;
        }

        FinishOn<PreOpenLootOrbEvent>(evt => Holds(evt.Entity, elementId));
        Listen<PreUnloadWorldEvent>(_ => Abort());
        BringIntoView(found.GetTransform());
        ShowHand(found.GetTransform(), Vector2.UnitY, HandMotionType.ClickElement)?.UICanvas.SortingOrder = AboveOrbs;
    }
}
