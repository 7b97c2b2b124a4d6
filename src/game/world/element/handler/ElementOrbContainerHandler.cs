/*
 * Parses the orb IDs in the element's row, scatters the orbs around it and puts them into the orb
 * layer once the container is gone.
 */
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Helper;
using OrvoGame.World.LootOrb;

namespace OrvoGame.World.Element;

/// <summary>A tap lets out its orbs.</summary>
public sealed class ElementOrbContainerHandler(ElementMainEntity master) : ElementBaseHandler(master)
{
    private const float SpreadPerOrb = 0.05f;

    public override void OnClick()
    {
        var orbIDs = MiscHelper.ParseArray(Params) ?? [];
        // One orb stays at the centre, five scatter within 0.2.
        var radius = (orbIDs.Length - 1) * SpreadPerOrb;
        var orbs = Array.ConvertAll(
            orbIDs, id => LootOrbLayer.ParseCfg(Master.Position + MathHelper.RandVec2(radius), id));
        // One usable orb is enough to open. An empty list passes this test too, so a row without
        // IDs is logged and the container stays.
        if (Array.TrueForAll(orbs, static orb => orb is null))
        {
            LogBadParams();
            return;
        }
        Master.PopSelf();
        foreach (var orb in orbs)
            World.GetLootOrbLayer().PushOrb(orb);
        AudioManager.PlaySound(Configure.Audio.World.OpenChestUri);
    }
}
