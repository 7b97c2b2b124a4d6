/*
 * Keeps one record of which mission slots, shop tabs and features are open. SetData must supply it
 * after Startup, before the first question or instruction, since both go straight to it. Changes
 * can arrive as an InstructionEvent, which OnInstruction writes into the record; the methods that
 * open features send such events themselves, so that other listeners hear of them too.
 */
using OrvoFramework.Core.Event;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.World;
using OrvoGame.World.LootOrb;

namespace OrvoGame.Data.Instruction;

/// <summary>Knows which features are open, and carries out every <see cref="InstructionEvent"/>.</summary>
public sealed class InstructionDataManager
{
    private const int NpcShopTab = 1;

    private static readonly Subscriptions Events = new();
    private InstructionDataInfo _info = null!;

    public static InstructionDataManager Instance { get; private set; } = null!;

    public static void Startup()
    {
        Instance = new InstructionDataManager();
        Events.On<InstructionEvent>(Instance.OnInstruction);
    }

    public static void Shutdown()
    {
        Events.Dispose();
        Instance = null!;
    }

    public void SetData(InstructionDataInfo info) => _info = info;

    public bool GetCapacityState(InstructionActionType type) => _info.GetCapacityState(type);

    /// <summary>Of the slot index + 1; the first slot is always open.</summary>
    public bool GetMissionState(int index) => _info.GetMissionState(index);

    public bool GetShopState(int index) => _info.GetShopState(index);

    /// <summary>
    /// Index 1 is opened by an OpenShop event that carries 2: events count tabs from 1, the record
    /// from 0.
    /// </summary>
    public bool IsShopShow() => GetShopState(NpcShopTab);

    public bool IsNpcNormalPower() => _info.IsNpcNormalPower;

    /// <summary>Tells everybody, which opens a feature again: none can be closed.</summary>
    public void SetCapacityState(InstructionActionType type, bool value)
    {
        _info.SetCapacityState(type, value);
        EventManager.SendGuarded(new InstructionEvent(type));
    }

    /// <summary>
    /// Sends no event: OnInstruction answers that very event by calling this, so the two would go
    /// round without end. Without a loaded world, just the record changes.
    /// </summary>
    public void OpenNpcAutoWork()
    {
        _info.SetCapacityState(InstructionActionType.OpenNpcAutoWork, true);
        WorldManager.GetWorld()?.GetNpcLayer().EnableAutoWork(true);
    }

    public void OpenAllFunction() => OpenAllFunctionWithout([]);

    /// <summary>Also the features that have no name yet.</summary>
    public void OpenAllFunctionWithout(InstructionActionType[] exclude)
    {
        // The exclusions hold for the last loop alone. Normal power, auto work, mission slots and
        // shop tabs are opened whatever the caller lists.
        _info.IsNpcNormalPower = true;
        OpenNpcAutoWork();
        // Runs from 1 up to and including the count, since OnInstruction takes one off: slot 1
        // becomes index 0.
        for (var slot = 1; slot <= InstructionDataInfo.MissionCount; slot++)
            EventManager.SendGuarded(new InstructionEvent(InstructionActionType.OpenMission, slot));
        for (var tab = 1; tab <= InstructionDataInfo.ShopTabCount; tab++)
            EventManager.SendGuarded(new InstructionEvent(InstructionActionType.OpenShop, tab));
        for (var type = InstructionActionType.StateTypeStart + 1; type < InstructionActionType.StateTypeEnd; type++)
            if (!exclude.Contains(type))
                SetCapacityState(type, true);
    }

    private void OnInstruction(InstructionEvent evt)
    {
        switch (evt.ActionType)
        {
            case InstructionActionType.OpenMission:
                _info.SetMissionState(evt.GetParam(0, 0) - 1, true);
                break;
            case InstructionActionType.OpenShop:
                // Takes several tabs at once: parameters 3 and 4 open indices 2 and 3, and an
                // event without parameters opens nothing.
                for (var i = 0; i < evt.GetCount(); i++)
                    _info.SetShopState(evt.GetParam(i, 0) - 1, true);
                break;
            // What lies between the two markers needs just its flag. The cases below are outside
            // that range and have work of their own.
            case > InstructionActionType.StateTypeStart and < InstructionActionType.StateTypeEnd:
                _info.SetCapacityState(evt.ActionType, true);
                break;
            case InstructionActionType.CleanNpcPower:
                _info.IsNpcNormalPower = true;
                CampNpcActions.CleanNpcPower();
                break;
            case InstructionActionType.AwakenNpc:
                CampNpcActions.AwakenNpc();
                break;
            case InstructionActionType.AwakenAllNpc:
                CampNpcActions.AwakenAllNpc();
                break;
            case InstructionActionType.RewardOrb:
                HomeManager.PushOrb(evt.GetParam<int[]>(0, []), 0, LootOrbQuality.Level1, false);
                break;
            case InstructionActionType.OpenNpcAutoWork:
                OpenNpcAutoWork();
                break;
        }
    }
}
