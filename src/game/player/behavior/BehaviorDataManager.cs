using OrvoFramework.Core.Event;
using OrvoGame.Helper;
using OrvoGame.Level;
using OrvoGame.Player;
using OrvoGame.Player.IAP;
using OrvoGame.World;
using OrvoGame.World.Element;

namespace OrvoGame.Data.Behavior;

/// <summary>Counts what the player does, for those who ask about the past.</summary>
public sealed class BehaviorDataManager
{
    private BehaviorDataInfo _info = null!;

    public static BehaviorDataManager Instance { get; private set; } = null!;

    public static void Startup()
    {
        Instance = new BehaviorDataManager();
        EventManager.Register<MergeElementEvent>(Instance.OnMergeElement);
        EventManager.Register<MergeNpcEvent>(Instance.OnMergeNpc);
        EventManager.Register<ActiveElementEvent>(Instance.OnActiveElement);
        EventManager.Register<ActiveNpcEvent>(Instance.OnActiveNpc);
        EventManager.Register<IAPPurchasesEvent>(Instance.OnIAPPurchase);
        EventManager.Register<LevelCompleteEvent>(Instance.OnLevelComplete);
        EventManager.Register<ChallengeAddTimeEvent>(Instance.OnChallengeAddTime);
        // LATER behaviour triggers: the rules that start guides and open features, and the counts only they read
    }

    public static void Shutdown()
    {
        EventManager.UnRegister<MergeElementEvent>(Instance.OnMergeElement);
        EventManager.UnRegister<MergeNpcEvent>(Instance.OnMergeNpc);
        EventManager.UnRegister<ActiveElementEvent>(Instance.OnActiveElement);
        EventManager.UnRegister<ActiveNpcEvent>(Instance.OnActiveNpc);
        EventManager.UnRegister<IAPPurchasesEvent>(Instance.OnIAPPurchase);
        EventManager.UnRegister<LevelCompleteEvent>(Instance.OnLevelComplete);
        EventManager.UnRegister<ChallengeAddTimeEvent>(Instance.OnChallengeAddTime);
        Instance = null!;
    }

    public void SetData(BehaviorDataInfo info) => _info = info;

    public bool IsCompleteQuest() => _info.IsCompleteQuest;

    public void CompleteQuest()
    {
        _info.IsCompleteQuest = true;
        EventManager.Send(new OpenGuideEvent(1));
    }

    public int GetPurchaseSuccessCount() => _info.PurchaseData.GetPurchaseSuccessCount();

    public double GetPurchaseTotalCharge() =>
        Math.Max((float)_info.PurchaseData.GetTotalCharge(), PlayerManager.GetChargeTotalPrice());

    public int GetCurrentChargeID() => _info.PurchaseData.GetCurrentChargeID();

    /// <summary>How often an element came up new, or a worker was put into a world.</summary>
    public int GetPushTime(int itemId) => _info.ActiveElementData.GetActiveTime(itemId);

    /// <summary>In the camp.</summary>
    public int GetItemMergeTime(int id) => _info.MergeData.GetItemMergeTime(id);

    public int GetJarItemDispatchTime(int id) => _info.MergeData.GetJarItemDispatchTime(id);

    public void IncrementJarItemDispatchTime(int id) => _info.MergeData.IncrementJarItemDispatchTime(id, 1);

    public int GetLevelCompleteTime(int levelId) => _info.LevelData.GetLevelCompleteTime(levelId);

    public int GetChallengeAddTimeCount() => _info.ChallengeAddTimeCount;

    private void OnLevelComplete(LevelCompleteEvent evt) => _info.LevelData.IncrementLevelCompleteTime(evt.LevelId, 1);

    private void OnChallengeAddTime(ChallengeAddTimeEvent evt) => _info.ChallengeAddTimeCount++;

    private void OnMergeElement(MergeElementEvent evt) => Merge(evt.ElementID);

    private void OnMergeNpc(MergeNpcEvent evt) => Merge(evt.MergeList[0].NpcID);

    private void Merge(int id)
    {
        if (!WorldHelper.IsCampWorld())
            return;
        _info.MergeData.TotalMergeTime++;
        _info.MergeData.IncrementItemMergeTime(id, 1);
    }

    private void OnActiveElement(ActiveElementEvent evt)
    {
        if (evt.IsUnlock && evt.IsNew)
            _info.ActiveElementData.SetActiveTime(evt.Master.ElementID);
    }

    private void OnActiveNpc(ActiveNpcEvent evt)
    {
        if (evt.IsActive)
            _info.ActiveElementData.SetActiveTime(evt.Master.NpcID);
    }

    private void OnIAPPurchase(IAPPurchasesEvent evt)
    {
        if (!evt.Success)
            return;
        _info.PurchaseData.IncrementPurchaseSuccessCount();
        _info.PurchaseData.RecordCharge(evt.ChargeID, (double)evt.Price);
    }
}
