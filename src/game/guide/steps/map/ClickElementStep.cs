using OrvoFramework.Core.Async.Timer;
using OrvoGame.Helper;
using OrvoGame.UI;
using OrvoGame.UI.Guide;
using OrvoGame.World;
using OrvoGame.World.Element;

namespace OrvoGame.Guide;

/// <summary>A hand on a thing, at the longest until one of its kind leaves the map.</summary>
public abstract class ClickElementStep(int elementId, bool getLocked, HandMotionType motion) : MapStep
{
    /// <summary>So long after the time for a second tap, the first was a lone one.</summary>
    private const float TapPause = 0.1f;

    private static readonly Vector2 HandHeight = new(0, 0.3f);

    private ElementMainEntity? _entity;
    private TimerEntity? _loneTap;

    public override bool IsForce => false;

    /// <summary>What it asks for is being done already.</summary>
    protected virtual bool IsNeedless => false;

    protected sealed override void OnStart()
    {
        _entity = FindElement(elementId, getLocked);
        if (_entity is null || IsNeedless)
        {
            Finish();
            return;
        }

        _entity.IsPointedAt = true;
        OnEnd(() =>
        {
            _entity.IsPointedAt = false;
            _entity = null;
        });
        FinishOn<PopElementEvent>(evt => IsWanted(evt.Master));
        AbortOn<PreUnloadWorldEvent>();
        RegisterEvent();
        if (motion == HandMotionType.DoubleClickElement)
            ExplainLoneTaps();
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

    /// <summary>A hand can't show how quick the second tap has to be.</summary>
    private void ExplainLoneTaps()
    {
        OnEnd(() => _loneTap?.Stop());
        Listen<DoubleClickElementEvent>(_ => _loneTap?.Stop());
        Listen<ClickElementEvent>(evt =>
        {
            _loneTap?.Stop();
            if (IsWanted(evt.Master))
                _loneTap = TimerManager.AddTimer(
                    Host.Input.DoubleClickTime + TapPause, () => Explain(evt.Master), 1);
        });

        static void Explain(ElementMainEntity thing) =>
            ToastHelper.ShowScene(Lang.Get(TextId.TapTwice), thing.Middle + Vector2.UnitY);
    }
}
