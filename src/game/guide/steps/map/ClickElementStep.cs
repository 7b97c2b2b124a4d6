using OrvoGame.UI.Guide;
using OrvoGame.World;
using OrvoGame.World.Element;

namespace OrvoGame.Guide;

/// <summary>A hand on a thing, at the longest until one of its kind leaves the map.</summary>
public abstract class ClickElementStep(int elementId, bool getLocked, HandMotionType motion) : MapStep
{
    private const float HandHeight = 0.3f;

    private ElementMainEntity? _entity;

    public override bool IsForce => false;

    protected sealed override void OnStart()
    {
        _entity = FindElement(elementId, getLocked);
        if (_entity is null)
        {
            Finish();
            return;
        }

        OnEnd(() => _entity = null);
        FinishOn<PopElementEvent>(evt => IsWanted(evt.Master));
        Listen<PreUnloadWorldEvent>(_ => Abort());
        RegisterEvent();
        BringIntoView(_entity.GetTransform());
        PlayHandAnim();
    }

    protected virtual void RegisterEvent()
    {
    }

    protected bool IsWanted(WorldBaseEntity entity) => entity is ElementMainEntity thing && thing.ElementID == elementId;

    protected void PlayHandAnim() => ShowHand(_entity!.GetTransform(), HandHeight, motion);
}
