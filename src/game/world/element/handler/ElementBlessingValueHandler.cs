using OrvoGame.Config;
using OrvoGame.Helper;

namespace OrvoGame.World.Element;

/// <summary>Gives its blessing as soon as it is active.</summary>
public sealed class ElementBlessingValueHandler(ElementMainEntity master) : ElementBaseHandler(master)
{
    public override void OnAttach()
    {
        if (!TryGetValue(out var value))
            return;
        World.UnlockSys.DeliverBlessing(Tile, Master.Position, value);
        if (ConfigManager.Effect[Master.Cfg.EffectID] is { } farewell)
            WorldHelper.PlayElementParticleSfx(Master.Position, isFront: true, farewell.Uri);
        Master.PopSelf();
    }
}
