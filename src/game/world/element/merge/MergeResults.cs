using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.UI;
using OrvoGame.World.Npc;
using Resource;

namespace OrvoGame.World.Element;

/// <summary>Puts what a merge has made onto the map: elements, or workers out of eggs.</summary>
internal static class MergeResults
{
    public static void Place(ElementLayer layer, Merge merge)
    {
        var npcs = new List<BaseNpc>();
        var bonuses = MergeYield.Of(merge.Elements.Count).Bonuses;
        ElementMainEntity? first = null;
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
                element.Actor.Popup();
                if (i == 0)
                    MergeCombo.Continue(layer, first = element, merge.Depth);
                if (i == 0 && element.Cfg.Quality >= WorldQuality.Legendary)
                    WorldHelper.PlayElementParticleSfx(
                        element.Middle + new Vector2(0, 0.5f), false, ResDefine.SfxCommon.EffCommonHighlevel);
                if (bonuses > 0 && element.Location.Position != merge.Position && id != merge.ElementID)
                {
                    bonuses--;
                    LabelHelper.ShowWorldBonusLabel(
                        layer.GetMapLayer(WorldLayerType.ElementFront), element.Position + new Vector2(0, 0.5f));
                }
            }
        }

        var gain = HomeManager.GetDragonPower() - merge.DragonPowerBefore;
        if (WorldHelper.IsNpc(merge.Results[^1]) && npcs is [.., var last])
            NpcDataHandler.ShowPowerGain(last, merge.DragonPowerBefore);
        else if (first is { IsAlive: true } && gain > 0)
            ToastHelper.ShowNpcDragonScene(first.GetTransform(), new Vector2(0, 1.5f), $"+{gain}", 1.5f);
        EventManager.SendGuarded(new MergeOutNpcEvent(npcs));
        Analyzer.CoreEntity.MergeGain(merge.Results);
    }

    private static BaseNpc? Hatch(ElementLayer layer, int npcID, Vector2Int tile, bool isFirst)
    {
        var place = layer.GetWorldPosition(tile) + MathHelper.RandVec2(1);
        if (layer.GetWorld().GetNpcLayer().PushNpc(npcID, place, true) is not { } npc)
            return null;
        NpcDataHandler.SetInitNpcEndurance(npc);
        if (isFirst)
            AudioManager.PlaySound(Configure.Audio.Home.BookMergeEggUri);
        return npc;
    }
}
