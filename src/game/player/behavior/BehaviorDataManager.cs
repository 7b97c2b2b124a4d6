using OrvoGame.Guide;
using OrvoGame.Player;
using OrvoGame.World;

namespace OrvoGame.Data.Behavior;

/// <summary>Has the player's deeds counted and the tutorial's rules applied, and tells of the past.</summary>
public sealed class BehaviorDataManager
{
    private BehaviorDataInfo _info = null!;
    private BehaviorListener[] _listeners = [];

    public static BehaviorDataManager Instance { get; private set; } = null!;

    public static void Startup() => Instance = new BehaviorDataManager();

    public static void Shutdown()
    {
        Array.ForEach(Instance._listeners, static listener => listener.Dispose());
        Instance = null!;
    }

    /// <summary>Once. The counter is the first to listen, so the rules find each event counted.</summary>
    public void SetData(BehaviorDataInfo info)
    {
        _info = info;
        _listeners =
        [
            new BehaviorCounter(info), new ThingRules(info), new WorkerRules(info), new AreaRules(info),
            new LevelRules(info), new HomeRules(info), new ShopRules(info), new JourneyRules(info),
        ];
    }

    public bool IsCompleteQuest() => _info.IsCompleteQuest;

    public void CompleteQuest()
    {
        _info.IsCompleteQuest = true;
        GuideManager.Teach(Lesson.Merging);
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

    /// <summary>The shop's openings inside levels don't count.</summary>
    public int GetUiOpenTime(Type type) => _info.UiData.GetUiOpenTime(type);

    public int GetLevelCompleteTime(int levelId) => _info.LevelData.GetLevelCompleteTime(levelId);

    public int GetChallengeAddTimeCount() => _info.ChallengeAddTimeCount;

    public bool IsLootOrbLayerContainElement(int elementId) =>
        WorldManager.GetWorld()?.GetLootOrbLayer().GetLootOrbList().Exists(orb => orb.Info.Holds(elementId)) ?? false;
}
