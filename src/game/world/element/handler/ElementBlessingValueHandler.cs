using OrvoGame.Config;
using OrvoGame.Config.World;
using OrvoGame.Helper;

namespace OrvoGame.World.Element;

/// <summary>Gives its blessing as soon as it is active.</summary>
public sealed class ElementBlessingValueHandler(ElementMainEntity master) : ElementBaseHandler(master)
{
    public override void OnAttach()
    {
        if (!TryGetValue(out var value))
            return;
        Release(Master, Master.Cfg, value);
        Master.PopSelf();
    }

    /// <summary>The blessing flies from the element with the effect of the thing that holds it.</summary>
    internal static void Release(ElementMainEntity from, ElementCfgLine holder, int value)
    {
        from.GetWorld().UnlockSys.DeliverBlessing(from.Location.Position, from.Position, value);
        if (ConfigManager.Effect[holder.EffectID] is { } farewell)
            WorldHelper.PlayElementParticleSfx(from.Position, isFront: true, farewell.Uri);
    }
}
