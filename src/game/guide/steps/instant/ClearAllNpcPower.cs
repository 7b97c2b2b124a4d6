/*
 * Sends a guarded CleanNpcPower instruction, reports the step to analytics, and finishes within
 * the same OnStart call.
 */
using OrvoFramework.Core.Event;
using OrvoGame.Data.Instruction;
using OrvoGame.Player;

namespace OrvoGame.Guide;

public sealed class ClearAllNpcPower : GuideStep
{
    protected override void OnStart()
    {
        EventManager.SendGuarded(new InstructionEvent(InstructionActionType.CleanNpcPower));
        Analyzer.AEO.GuideStepAllNpcSleep();
        Finish();
    }
}
