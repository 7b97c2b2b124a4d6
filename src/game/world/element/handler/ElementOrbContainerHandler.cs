using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Helper;

namespace OrvoGame.World.Element;

/// <summary>A tap lets out its orbs.</summary>
public sealed class ElementOrbContainerHandler(ElementMainEntity master) : ElementBaseHandler(master)
{
    private const float SpreadPerOrb = 0.05f;

    public override void OnClick()
    {
        var orbIDs = MiscHelper.ParseArray(Params) ?? [];
        var radius = (orbIDs.Length - 1) * SpreadPerOrb;
        var isOpened = false;
        foreach (var id in orbIDs)
        {
            var position = Master.Position + MathHelper.RandVec2(radius);
            isOpened |= World.GetLootOrbLayer().PushTableOrb(position, id) is not null;
        }
        if (!isOpened)
        {
            LogBadParams();
            return;
        }
        Master.PopSelf();
        AudioManager.PlaySound(Configure.Audio.World.OpenChestUri);
    }
}
