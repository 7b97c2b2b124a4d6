/*
 * Keeps and saves which mission slots, shop tabs and other features the player has opened. Slots
 * and tabs are arrays by index from 0, the rest a dictionary by action type. The getters and
 * setters take any index, so callers need no range check of their own.
 */
using OrvoFramework.Core.Archive;

namespace OrvoGame.Data.Instruction;

/// <summary>The features that are open.</summary>
public sealed class InstructionDataInfo : IArchiveInfo
{
    public const int MissionCount = 3;
    public const int ShopTabCount = 4;

    /// <summary>Until then new workers start with the most endurance there is.</summary>
    public bool IsNpcNormalPower { get; set; }

    /// <summary>From the second slot on.</summary>
    public bool[] MissionState { get; private set; } = new bool[MissionCount];
    public bool[] ShopState { get; private set; } = new bool[ShopTabCount];
    public Dictionary<int, bool> CapacityStateDic { get; private set; } = [];

    /// <summary>A slot without a state is always open.</summary>
    public bool GetMissionState(int index) => index is < 0 or >= MissionCount || MissionState[index];

    /// <summary>
    /// An index outside 0 to 2 is ignored, in line with the getter, which calls such a slot open.
    /// </summary>
    public void SetMissionState(int index, bool value)
    {
        if (index is >= 0 and < MissionCount)
            MissionState[index] = value;
    }

    /// <summary>
    /// Unlike a mission slot, a tab outside the range counts as closed.
    /// </summary>
    public bool GetShopState(int index) => index is >= 0 and < ShopTabCount && ShopState[index];

    public void SetShopState(int index, bool value)
    {
        if (index is >= 0 and < ShopTabCount)
            ShopState[index] = value;
    }

    /// <summary>
    /// A feature that was never set has no entry and counts as closed.
    /// </summary>
    public bool GetCapacityState(InstructionActionType type) => CapacityStateDic.GetValueOrDefault((int)type);

    /// <summary>
    /// The number of the enum value is the key, and it goes into the save, so renumbering the enum
    /// would attach old states to other features.
    /// </summary>
    public void SetCapacityState(InstructionActionType type, bool value) => CapacityStateDic[(int)type] = value;

    public void Encode(ArchiveEncoder encoder)
    {
        encoder.WriteArray("MissionState", MissionState);
        encoder.WriteArray("ShopState", ShopState);
        encoder.WriteDictionary("CapacityStateDic", CapacityStateDic);
        encoder.Write("IsNpcNormalPower", IsNpcNormalPower);
    }

    public void Decode(ArchiveDecoder decoder)
    {
        // The present arrays and dictionary are handed over as fallbacks, which in a new object
        // means all closed.
        MissionState = decoder.ReadArray("MissionState", MissionState);
        ShopState = decoder.ReadArray("ShopState", ShopState);
        CapacityStateDic = decoder.ReadDictionary("CapacityStateDic", CapacityStateDic);
        IsNpcNormalPower = decoder.Read("IsNpcNormalPower", IsNpcNormalPower);
    }
}
