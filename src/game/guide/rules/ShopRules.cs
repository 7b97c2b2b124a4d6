using OrvoGame.Data.Behavior;
using OrvoGame.Data.Instruction;
using OrvoGame.Helper;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.UI.Shop;
using OrvoGame.World;

namespace OrvoGame.Guide;

/// <summary>The first coin leads to the shop, and a full purse to the store for more.</summary>
internal sealed class ShopRules : BehaviorRules
{
    public ShopRules(BehaviorDataInfo info)
        : base(info)
    {
        On<PlayerCurrencyChangedEvent>(OnCurrencyChange);
        TeachIn<ShopUI>(
            Lesson.Shop,
            static () => WorldHelper.IsCampWorld() && !GuideManager.IsCurrentGroupGuiding(Lesson.BuyCoinStore));
        OnClosed<ShopUI>(OnShopClosed);
    }

    private static bool HasStorePlot() =>
        WorldManager.GetCamp()?.GetElementLayer().Matcher.WithID(InstructionDataDefine.CoinBuildingId).Count > 0;

    /// <summary>Both lessons point at the shop's button, and would be spent in vain before it is there.</summary>
    private void OnCurrencyChange(PlayerCurrencyChangedEvent evt)
    {
        if (evt.CurType != CurrencyType.Coin || !WorldHelper.IsCampWorld()
            || !InstructionDataManager.Instance.IsShopShow())
            return;
        if (!Info.GoToShopWeakGuided && evt.Current > evt.Origin
            && !GuideManager.IsStepGuiding(Lesson.LevelArrow, 1))
        {
            Info.GoToShopWeakGuided = true;
            Teach(Lesson.ShopArrow);
        }
        if (!PlayerManager.IsCurrencyReachLimit(CurrencyType.Coin))
            return;
        Instruct(InstructionActionType.OpenShop, 3, 4);
        Teach(Lesson.BuyCoinStore);
    }

    /// <summary>A plot may also wake on dry land, and be built on long before the next visit.</summary>
    private void OnShopClosed()
    {
        if (Info.AwakeNpcForCoinBuild || !HasStorePlot())
            return;
        Info.AwakeNpcForCoinBuild = true;
        Teach(Lesson.BuildCoinStore);
        if (IsTutored)
            Instruct(InstructionActionType.AwakenNpc);
    }
}
