/*
 * Masks one finished mission, chosen once as the step begins, until a mission is completed.
 */
using OrvoGame.Helper;
using OrvoGame.UI.Home.Mission;
using OrvoGame.World;

namespace OrvoGame.Guide;

/// <summary>The first mission that can be claimed.</summary>
public sealed class ClickMissionStep() : MaskStep(GuideArrowDirection.Up)
{
    private string? _path;

    protected override bool IsNeedless => _path is null;

    protected override void Begin()
    {
        FinishOn<WorldMissionCompletedEvent>();
        // Slots count from 1, so 0 means that none is done. With 2 and 3 done the path ends in
        // Mission2; with none it is null and the step needless.
        var index = Enumerable.Range(1, MissionUI.SlotCount)
            .FirstOrDefault(static slot => WorldManager.GetWorld()?.MissionSys.IsDone(slot) == true);
        _path = index > 0 ? $"Mission/Mission{index}" : null;
    }

    protected override SceneObject? FindTarget() => WorldHelper.IsCampWorld() ? FindIn<MissionUI>(_path!) : null;
}
