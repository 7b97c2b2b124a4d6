/*
 * Turns events about elements and blessings into lessons. The constructor subscribes both
 * handlers; they filter each event by what Info has recorded and by which lessons have begun, then
 * call Teach. Of the cases here, only the dew also calls Instruct.
 */
using OrvoGame.Data.Behavior;
using OrvoGame.Data.Instruction;
using OrvoGame.World;
using OrvoGame.World.Element;
using static OrvoGame.Data.Instruction.InstructionDataDefine;

namespace OrvoGame.Guide;

/// <summary>The first bud, dew, plot and house, and the first map that is full.</summary>
internal sealed class ThingRules : BehaviorRules
{
    public ThingRules(BehaviorDataInfo info)
        : base(info)
    {
        On<ActiveElementEvent>(OnActiveElement);
        On<ReleaseBlessEvent>(OnReleaseBless);
    }

    private void OnActiveElement(ActiveElementEvent evt)
    {
        if (!evt.IsUnlock || !evt.IsNew)
            return;
        var id = evt.Master.ElementID;
        // An id is kept only while its active time is 1. With any other count it becomes 0, so a
        // repeated element goes to the check for room in the default case.
        switch (Info.ActiveElementData.GetActiveTime(id) == 1 ? id : 0)
        {
            case LifeFlower2:
                if (!HasBegun(Lesson.FirstArea))
                    Teach(Lesson.Hatbox);
                break;
            case LifePower1:
                Teach(Lesson.Dew);
                Instruct(InstructionActionType.OpenNpcAutoWork);
                break;
            case HouseBuildBase:
                Teach(Lesson.Building);
                break;
            case HouseBuild1:
                Teach(Lesson.House);
                break;
            default:
                // Without a world the comparison sees null, which passes just as false does.
                if (!HasBegun(Lesson.NoRoom)
                    && WorldManager.GetWorld()?.GetElementLayer().HasEmptyPosition(Vector2Int.One) != true)
                    Teach(Lesson.NoRoom);
                break;
        }
    }

    private void OnReleaseBless(ReleaseBlessEvent evt)
    {
        // With 5 recorded and 5 released this is the first; with 8 recorded and 3 released it
        // isn't.
        var isFirst = Info.ReleaseBlessValue > 0 && Info.ReleaseBlessValue <= evt.Value;
        if (isFirst && !HasBegun(Lesson.Building))
            Teach(Lesson.WakeEggs);
    }
}
