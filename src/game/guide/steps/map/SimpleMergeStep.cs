/*
 * Plays a looping effect on an element until a merge satisfies IsWanted. OnStart finds the element
 * and keeps its ID for the event filters: a detached element of that ID hides the effect, an
 * attached one brings it back after ReturnTime. All of this shares one field, _hide, which ends
 * whatever is current.
 */
using OrvoFramework.Core.Async.Timer;
using OrvoFramework.Game;
using OrvoGame.UI;
using OrvoGame.World;
using OrvoGame.World.Element;
using OrvoGame.World.Map;

namespace OrvoGame.Guide;

/// <summary>An effect shows where to drag the thing on a tile, and comes back after a move that didn't merge.</summary>
public class SimpleMergeStep(Vector2Int mapPos, AssetUri guideAsset) : MapStep
{
    private const float ReturnTime = 1;

    /// <summary>Whoever has lost sight of the thing, and leaves the view alone for so long, is led back.</summary>
    private const float RestTime = 8;

    /// <summary>
    /// Either stops the timer of a pending Show or takes down the running effect with its watch;
    /// null when there is neither.
    /// </summary>
    private Action? _hide;

    protected sealed override void OnStart()
    {
        if (FindThing() is not { } thing)
        {
            Finish();
            return;
        }

        var elementId = thing.ElementID;
        OnEnd(Hide);
        Listen<DetachElementEvent>(evt =>
        {
            if (evt.Master.ElementID == elementId)
                Hide();
        });
        Listen<AttachElementEvent>(evt =>
        {
            if (evt.Master.ElementID == elementId)
                ShowSoon(thing);
        });
        FinishOn<MergeElementEvent>(evt => IsWanted(evt, elementId));
        Show(thing);
    }

    protected virtual ElementMainEntity? FindThing() =>
        WorldManager.GetWorld()?.GetElementLayer().GetMainElement(mapPos);

    protected virtual bool IsWanted(MergeElementEvent merge, int elementId) => merge.ElementID == elementId;

    private void ShowSoon(ElementMainEntity first)
    {
        // Two attachments within ReturnTime would otherwise leave two timers, and so two effects,
        // of which only the later could be hidden.
        Hide();
        _hide = TimerManager.AddTimer(ReturnTime, () => Show(first), 1).Stop;
    }

    /// <summary>On the first thing, unless another of its kind has the better move.</summary>
    private void Show(ElementMainEntity first)
    {
        _hide = null;
        if (!first.IsAlive || first.IsMerging || WorldManager.GetWorld()?.GetElementLayer() is not { } layer)
            return;
        // With the first thing prepended, the sequence is never empty, and on equal Company the
        // first one wins.
        var thing = layer.Matcher.WithID(first.ElementID).Prepend(first)
            .MaxBy(other => MergeAdvice.For(layer, other).Company)!.GetTransform();
        var sfx = SfxManager.PlayParticleSfx(thing, guideAsset, isLoop: true);
        var (view, rest) = (default(Rect), 0f);
        var watch = TimerManager.AddTimer(0, LookBack, -1);
        _hide = () =>
        {
            watch.Stop();
            SfxManager.StopSfx(sfx, immediately: false);
        };
        BringIntoView(thing);

        void LookBack()
        {
            var before = view;
            view = Host.Camera!.VisibleArea;
            // Counts seconds of an unchanged view with a free player; a camera move sets it back
            // to 0, so the next return takes another full RestTime.
            rest = view == before && UIQueueHelper.IsPlayerFree ? rest + Host.Clock.Delta : 0;
            if (rest > RestTime && thing.Exists() && CameraDefine.IsOutside(thing.Position.AsVector2(), Vector2.One))
                BringIntoView(thing);
        }
    }

    private void Hide()
    {
        _hide?.Invoke();
        _hide = null;
    }
}
