/*
 * Checks which features, shops and missions InstructionDataManager reports as open, and that this
 * outlasts a restart. Instructions reach it as events, so a test sends them and asks the manager
 * afterwards.
 */
using OrvoFramework.Core.Event;
using OrvoGame.Data.Instruction;
using OrvoGame.Player;

namespace OrvoGame.Tests.Player;

public sealed class FeatureTests : PlayerTest
{
    private static InstructionDataManager Features => InstructionDataManager.Instance;

    [Fact]
    public void WhatIsOpenedStaysOpen()
    {
        Assert.DoesNotContain(Enum.GetValues<InstructionActionType>(), Features.GetCapacityState);
        Features.OpenAllFunction();
        Restart();

        Assert.True(Features.IsNpcNormalPower() && Features.GetMissionState(2) && Features.GetShopState(3));
        Assert.True(Features.GetCapacityState(InstructionActionType.OpenNpcAutoWork));
        Assert.True(Features.GetCapacityState(InstructionActionType.OpenLevel));
        Assert.True(Features.GetCapacityState(InstructionActionType.OpenMail));
    }

    [Fact]
    public void AnInstructionOpensWhatItNamesAndNothingElse()
    {
        // The same fresh object goes to the manager and into the player's info; otherwise Restart
        // would save a different one from that which the events change.
        Features.SetData(PlayerManager.GetInfo().InstructionData = new InstructionDataInfo());

        EventManager.Send(new InstructionEvent(InstructionActionType.OpenShop, 3, 4, 5));
        EventManager.Send(new InstructionEvent(InstructionActionType.OpenMission));
        EventManager.Send(new InstructionEvent(InstructionActionType.OpenMission, 2));
        EventManager.Send(new InstructionEvent(InstructionActionType.OpenBook));
        EventManager.Send(new InstructionEvent(InstructionActionType.StateTypeEnd));
        Restart();

        // Shop 4 stays closed although 4 was among the event's arguments.
        Assert.Equal([false, false, true, true, false], Enumerable.Range(0, 5).Select(Features.GetShopState));
        // The range asks for -1, 0, 1 and 2, in this order.
        Assert.Equal([true, false, true, false], Enumerable.Range(-1, 4).Select(Features.GetMissionState));
        // Shops and missions have states of their own, so OpenBook is the one action left here.
        Assert.Equal(
            [InstructionActionType.OpenBook], Enum.GetValues<InstructionActionType>().Where(Features.GetCapacityState));
    }
}
