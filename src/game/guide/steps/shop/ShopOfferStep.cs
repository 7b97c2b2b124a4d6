using OrvoFramework.Game;
using OrvoGame.UI.Shop;

namespace OrvoGame.Guide;

/// <summary>An offer on the open tab of the shop. Without it, the group ends.</summary>
public abstract class ShopOfferStep() : MaskStep(GuideArrowDirection.Up)
{
    protected ShopItem? Offer { get; private set; }

    protected override bool IsLost => UIManager.IsClosed<ShopUI>() || Offer?.UITransform is not { IsActive: true };

    /// <summary>A circle about a card would light its neighbours too.</summary>
    protected override GuideMaskShape Shape => GuideMaskShape.Rectangle;

    protected override void Begin()
    {
        var tab = UIManager.FindUI<ShopUI>()?.CurrentStatus;
        Offer = tab?.GetAllItems().FirstOrDefault(IsWanted);
        OnEnd(() => Offer = null);
        if (Offer is not null)
            tab!.ScrollTo(Offer.Cfg.ID);
    }

    protected abstract bool IsWanted(ShopItem offer);

    /// <summary>Not while it is scrolled under the tabs.</summary>
    protected override SceneObject? FindTarget()
    {
        var card = Offer!.UITransform;
        return card.GetUpward<ScrollView>()!.Shows(card) ? card : null;
    }

    /// <summary>Who may look around isn't called back.</summary>
    protected override void BringIntoView()
    {
        if (HoldsPresses)
            UIManager.FindUI<ShopUI>()?.CurrentStatus.ScrollTo(Offer!.Cfg.ID);
    }

    protected override Action? Lock(SceneObject target) =>
        HoldsPresses ? Freeze(target.GetUpward<ScrollView>()) : null;
}
