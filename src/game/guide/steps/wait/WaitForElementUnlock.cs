using OrvoGame.World;
using OrvoGame.World.Element;

namespace OrvoGame.Guide;

/// <summary>Until one of these elements is awake; at once where there is none.</summary>
public sealed class WaitForElementUnlock(int elementId) : GuideStep
{
    protected override void OnStart()
    {
        var elements = WorldManager.GetWorld()?.GetElementLayer().Matcher.WithID(elementId, true) ?? [];
        if (elements.Count == 0 || elements.Exists(static element => element.IsUnlocked))
            Finish();
        else
            FinishOn<ActiveElementEvent>(evt => evt.IsUnlock && evt.Master.ElementID == elementId);
    }
}
