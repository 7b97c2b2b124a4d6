/*
 * Sets the results of a merge down on the map, then tells the player and the rest of the game
 * about them. Place takes the ids in order: worker ids go through Hatch, all others into the
 * element layer, and what could not be placed is left out of the later steps. Combo, bonus labels,
 * power gain, event and analytics follow once everything lies there.
 */
using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.UI;
using OrvoGame.World.Npc;

namespace OrvoGame.World.Element;

/// <summary>Puts what a merge has made onto the map: elements, or workers out of eggs.</summary>
internal static class MergeResults
{
    public static void Place(ElementLayer layer, Merge merge)
    {
        var npcs = new List<BaseNpc>();
        var elements = new List<ElementMainEntity>();
        ElementMainEntity? first = null;
        var goesOn = false;
        for (var i = 0; i < merge.Results.Count; i++)
        {
            var id = merge.Results[i];
            if (WorldHelper.IsNpc(id))
            {
                if (Hatch(layer, id, merge.Position, isFirst: i == 0) is { } npc)
                    npcs.Add(npc);
            }
            else if (layer.PushElement(id, merge.Position, true, true, fromMerge: true) is { IsAlive: true } element)
            {
                elements.Add(element);
                element.Actor.Popup();
                if (i == 0) // before the others could join it
                    goesOn = MergeCombo.GoesOn(layer, first = element, merge.Depth);
            }
        }

        // Stays null when the first id was a worker or found no place; the combo then gets no
        // answer.
        if (first is not null)
            MergeCombo.Answer(layer, first, merge.Depth, goesOn);
        ShowBonuses(layer, merge, elements);
        // Measured against the power noted before the merge, so this has to come after all results
        // are placed.
        var gain = HomeManager.GetDragonPower() - merge.DragonPowerBefore;
        // Results must hold at least one id, since its last is read here.
        if (WorldHelper.IsNpc(merge.Results[^1]) && npcs is [.., var last])
            NpcDataHandler.ShowPowerGain(last, merge.DragonPowerBefore);
        else if (first is { IsAlive: true } && gain > 0)
            ToastHelper.ShowNpcDragonScene(first.GetTransform(), new Vector2(0, 1.5f), $"+{gain}", 1.5f);
        EventManager.SendGuarded(new MergeOutNpcEvent(npcs));
        Analyzer.CoreEntity.MergeGain(merge.Results);
    }

    private static void ShowBonuses(ElementLayer layer, Merge merge, List<ElementMainEntity> elements)
    {
        // Five merged elements have one bonus: of their two results, the one lying off the merge
        // tile gets the label. Elements handed back unmerged are passed over by their id.
        var bonuses = MergeYield.Of(merge.Elements.Count).Bonuses;
        foreach (var element in elements)
            if (bonuses > 0 && element.Location.Position != merge.Position && element.ElementID != merge.ElementID)
            {
                bonuses--;
                LabelHelper.ShowWorldBonusLabel(
                    layer.GetMapLayer(WorldLayerType.ElementFront), element.Position + new Vector2(0, 0.5f));
            }
    }

    private static BaseNpc? Hatch(ElementLayer layer, int npcID, Vector2Int tile, bool isFirst)
    {
        var place = layer.GetWorldPosition(tile) + MathHelper.RandVec2(1);
        if (layer.GetWorld().GetNpcLayer().PushNpc(npcID, place, true) is not { } npc)
            return null;
        NpcDataHandler.SetInitNpcEndurance(npc);
        // Tied to the first result, so that several workers from one merge sound once.
        if (isFirst)
            AudioManager.PlaySound(Configure.Audio.Home.BookMergeEggUri);
        return npc;
    }
}
