using OrvoFramework.Core.Motion;
using OrvoGame.Helper;
using OrvoGame.Player.Currency;

namespace OrvoGame.UI;

/// <summary>Shakes the shop's button when a store is full: more stores are sold there.</summary>
public sealed class NavigationTipNode : NavigationBaseNode
{
    private BaseMotion? _shake;

    public NavigationTipNode(SceneObject master)
        : base(master) => Handlers.On<PlayerCurrencyLimitEvent>(OnLimit);

    private void OnLimit(PlayerCurrencyLimitEvent message)
    {
        if (!WorldHelper.IsCampWorld())
            return;
        MotionManager.Abandon(_shake);
        _shake = MotionManager.ExecuteMotion(Master, MiscHelper.CreateUIShakeMotion());
    }
}
