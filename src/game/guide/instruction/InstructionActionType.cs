namespace OrvoGame.Data.Instruction;

/// <summary>Saves hold these values. Those that end in Start and End only mark the groups.</summary>
public enum InstructionActionType : byte
{
    ImmediatelyTypeStart,
    CleanNpcPower,
    AwakenNpc,
    AwakenAllNpc,

    /// <summary>With an array of ids and counts.</summary>
    RewardOrb,
    OpenNpcAutoWork,
    ImmediatelyTypeEnd,

    ParamsTypeStart,

    /// <summary>With a slot, 1 to 3.</summary>
    OpenMission,

    /// <summary>With tabs, 1 to 4.</summary>
    OpenShop,
    ParamsTypeEnd,

    StateTypeStart,
    OpenLevel,
    OpenLevelReward,
    OpenLevelToCamp,
    OpenFloat,
    OpenChain,
    OpenWorldInfo,
    OpenSale,
    OpenDailyChest,
    OpenDailyTask,
    OpenLevelChest,
    OpenSignIn,
    OpenFirstPurchase,
    OpenPiggyBank,
    OpenActivity,
    OpenBook,
    OpenDailyCharge,
    OpenPass,
    OpenSetting,
    OpenIAPEntry,
    OpenStarChestEntry,
    OpenMail,
    StateTypeEnd = 200,
}
