using OrvoFramework.Game;
using OrvoGame.World;
using OrvoGame.World.Element;

namespace OrvoGame.Guide;

/// <summary>An effect shows where to drag the thing on a tile, until one of its kind is dragged.</summary>
public class SimpleMergeStep(Vector2Int mapPos, AssetUri guideAsset) : MapStep
{
    protected sealed override void OnStart()
    {
        if (FindThing() is not { } thing)
        {
            Finish();
            return;
        }

        var elementId = thing.ElementID;
        var sfx = SfxManager.PlayParticleSfx(thing.GetTransform(), guideAsset, isLoop: true);
        OnEnd(() => SfxManager.StopSfx(sfx, immediately: false));
        Listen<DragElementEvent>(evt =>
        {
            if (evt.Master.ElementID == elementId)
                SfxManager.StopSfx(sfx, immediately: false);
        });
        FinishOn<MergeElementEvent>(evt => IsWanted(evt, elementId));
        BringIntoView(thing.GetTransform());
    }

    protected virtual ElementMainEntity? FindThing() =>
        WorldManager.GetWorld()?.GetElementLayer().GetMainElement(mapPos);

    protected virtual bool IsWanted(MergeElementEvent merge, int elementId) => merge.ElementID == elementId;
}
