/*
 * Turns game events into counts in the shared BehaviorDataInfo. The constructor subscribes the
 * handlers through On, and they drop what should not count before they write. BehaviorDataManager
 * creates this listener ahead of the rules over the same record, so a rule that compares a count
 * while handling the same event sees it already raised. Disposing the listener ends its
 * subscriptions.
 */
using OrvoFramework.Core.Event;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Level;
using OrvoGame.Player.IAP;
using OrvoGame.UI.Shop;
using OrvoGame.World;
using OrvoGame.World.Element;
using OrvoGame.World.Work;

namespace OrvoGame.Data.Behavior;

/// <summary>Keeps the counts of the record up to date.</summary>
internal sealed class BehaviorCounter : BehaviorListener
{
    public BehaviorCounter(BehaviorDataInfo info)
        : base(info)
    {
        On<MergeElementEvent>(evt => Merge(evt.ElementID));
        // A merge of workers counts once, under the id of the first entry, so the list must not be
        // empty.
        On<MergeNpcEvent>(evt => Merge(evt.MergeList[0].NpcID));
        On<ContractCompleteEvent>(OnContractComplete);
        On<OpenUIAnimEndEvent>(OnOpenUi);
        On<CloseUIEvent>(evt => info.UiData.IncrementUiCloseTime(evt.UIType, 1));
        On<LevelCompleteEvent>(evt => info.LevelData.IncrementLevelCompleteTime(evt.LevelId, 1));
        On<DailyChestCollectEvent>(_ => info.DailyChestCollectTime++);
        On<ActiveElementEvent>(OnActiveElement);
        On<ActiveNpcEvent>(OnActiveNpc);
        On<IAPPurchasesEvent>(OnIAPPurchase);
        On<ReleaseBlessEvent>(OnReleaseBless);
        // Adds 1 for each event in the camp, however many stars changed.
        On<StarCountChangedEvent>(_ => info.StarCountInCamp += WorldHelper.IsCampWorld() ? 1 : 0);
        On<ChallengeAddTimeEvent>(_ => info.ChallengeAddTimeCount++);
    }

    private void Merge(int id)
    {
        // Merges outside the camp count neither in the total nor per item.
        if (!WorldHelper.IsCampWorld())
            return;
        Info.MergeData.TotalMergeTime++;
        Info.MergeData.IncrementItemMergeTime(id, 1);
    }

    private void OnContractComplete(ContractCompleteEvent evt)
    {
        if (evt.Contract.ContentType != WorkContentType.Collect)
            return;
        Info.CollectData.TotalCollectTime++;
        // An applicant that is no ElementMainEntity is counted under id 0, so the item counts
        // still add up to the total.
        Info.CollectData.IncrementItemCollectTime((evt.Contract.Applicant as ElementMainEntity)?.ElementID ?? 0, 1);
    }

    private void OnOpenUi(OpenUIAnimEndEvent evt)
    {
        // Only the shop's opening inside a level is left out; its closing there is still counted.
        if (evt.UIType != typeof(ShopUI) || !WorldHelper.IsLevelWorld())
            Info.UiData.IncrementUiOpenTime(evt.UIType, 1);
    }

    private void OnActiveElement(ActiveElementEvent evt)
    {
        // Both flags are needed, so an element that is unlocked but not new adds nothing.
        if (evt.IsUnlock && evt.IsNew)
            Info.ActiveElementData.SetActiveTime(evt.Master.ElementID);
    }

    private void OnActiveNpc(ActiveNpcEvent evt)
    {
        if (evt.IsActive)
            Info.ActiveElementData.SetActiveTime(evt.Master.NpcID);
    }

    private void OnIAPPurchase(IAPPurchasesEvent evt)
    {
        if (!evt.Success)
            return;
        Info.PurchaseData.IncrementPurchaseSuccessCount();
        Info.PurchaseData.RecordCharge(evt.ChargeID, (double)evt.Price);
    }

    private void OnReleaseBless(ReleaseBlessEvent evt)
    {
        Info.ReleaseBlessTime++;
        Info.ReleaseBlessValue += evt.Value;
    }
}
