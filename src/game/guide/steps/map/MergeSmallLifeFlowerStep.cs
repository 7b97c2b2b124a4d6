using OrvoFramework.Core.Async.Timer;
using OrvoFramework.Game;
using OrvoGame.World;
using OrvoGame.World.Element;
using Resource;

namespace OrvoGame.Guide;

/// <summary>
/// The very first merge: an effect shows where to drag a petal, and comes back after a move that didn't merge.
/// </summary>
public sealed class MergeSmallLifeFlowerStep : MapStep
{
    private const int FLOWER_ID = 8001101;
    private const float ReturnTime = 1;

    private static readonly Vector2Int Place = new(7, 27);

    private Action? _hide;

    public override bool IsForce => false;

    protected override void OnStart()
    {
        if (FindPetal() is not { } petal)
        {
            Finish();
            return;
        }

        OnEnd(Hide);
        Listen<DetachElementEvent>(evt =>
        {
            if (evt.Master.ElementID == FLOWER_ID)
                Hide();
        });
        Listen<AttachElementEvent>(evt =>
        {
            if (evt.Master.ElementID == FLOWER_ID)
                ShowSoon(petal);
        });
        FinishOn<MergeElementEvent>();
        Show(petal);
    }

    /// <summary>Before a restart, the player may have moved it.</summary>
    private static ElementMainEntity? FindPetal() =>
        WorldManager.GetWorld()?.GetElementLayer().GetMainElement(Place) is { ElementID: FLOWER_ID } petal
            ? petal
            : FindElement(FLOWER_ID);

    private void ShowSoon(ElementMainEntity first)
    {
        Hide();
        _hide = TimerManager.AddTimer(ReturnTime, () => Show(first), 1).Stop;
    }

    /// <summary>On the first petal, unless another has the better move.</summary>
    private void Show(ElementMainEntity first)
    {
        _hide = null;
        if (!first.IsAlive || first.IsMerging || WorldManager.GetWorld()?.GetElementLayer() is not { } layer)
            return;
        var petal = layer.Matcher.WithID(FLOWER_ID).Prepend(first)
            .MaxBy(other => MergeAdvice.For(layer, other).Company)!.GetTransform();
        var sfx = SfxManager.PlayParticleSfx(petal, ResDefine.SfxGuide.EffGuideArrowU3, isLoop: true);
        _hide = () => SfxManager.StopSfx(sfx, immediately: false);
        BringIntoView(petal);
    }

    private void Hide()
    {
        _hide?.Invoke();
        _hide = null;
    }
}
