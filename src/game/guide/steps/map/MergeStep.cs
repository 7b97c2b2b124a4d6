using OrvoGame.World.Element;

namespace OrvoGame.Guide;

/// <summary>Points at nothing: the talk before it has said what to merge.</summary>
public sealed class MergeStep(int elementId) : MapStep
{
    protected override void OnStart()
    {
        if (FindElement(elementId, getLocked: true) is null)
            Finish();
        else
            FinishOn<MergeElementEvent>(evt => evt.MergeList.Exists(thing => thing.ElementID == elementId));
    }
}
