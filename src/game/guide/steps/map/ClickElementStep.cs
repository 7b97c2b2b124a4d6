using OrvoGame.Helper;
using OrvoGame.UI.Guide;
using OrvoGame.World;
using OrvoGame.World.Element;

namespace OrvoGame.Guide;

/// <summary>A hand on a thing, at the longest until one of its kind leaves the map.</summary>
public abstract class ClickElementStep(int elementId, bool getLocked, HandMotionType motion) : MapStep
{
    private static readonly Vector2 HandHeight = new(0, 0.3f);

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
        AbortOn<PreUnloadWorldEvent>();
        RegisterEvent();
        BringIntoView(_entity.GetTransform());
        PlayHandAnim();
    }

    protected virtual void RegisterEvent()
    {
    }

    protected bool IsWanted(WorldBaseEntity entity) =>
        entity is ElementMainEntity thing && thing.ElementID == elementId;

    /// <summary>A large thing stands on its leftmost tile; the hand goes to its middle.</summary>
    protected void PlayHandAnim()
    {
        var middle = MatrixUtil.TileToWorldVector(((Vector2)_entity!.Cfg.Size - Vector2.One) / 2);
        ShowHand(_entity.GetTransform(), middle + HandHeight, motion);
    }
}
