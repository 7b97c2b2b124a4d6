/*
 * Masks the mission slot given by index, which is a target only while done. The completion of any
 * mission finishes the step.
 */
using OrvoGame.UI.Home.Mission;
using OrvoGame.World;

namespace OrvoGame.Guide;

public sealed class ClickTargetMissionStep(int index) : MaskStep(GuideArrowDirection.Left)
{
    private readonly string _path = $"Mission/Mission{index}";

    protected override void Begin() => FinishOn<WorldMissionCompletedEvent>();

    protected override SceneObject? FindTarget() =>
        WorldManager.GetWorld()?.MissionSys.IsDone(index) == true ? FindIn<MissionUI>(_path) : null;
}
