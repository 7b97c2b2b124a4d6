/*
 * Reacts to a merge that yields a worker of level 5: input goes off, the camera moves there, and
 * on arrival Celebrate opens the window, the cheer and the effect. A timer runs beside it and
 * looks for the end. Every way out leads through End, which clears the fields and gives input
 * back.
 */
using OrvoFramework.Core.Async.Timer;
using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoGame.UI;
using OrvoGame.World;
using OrvoGame.World.Npc;
using Resource;

namespace OrvoGame.Home;

/// <summary>Stops the game for a moment to celebrate a worker of the highest level.</summary>
public sealed class ElementFocusSystem : IDisposable
{
    private const int NPC_HI_LEVEL = 5;
    private const float FOCUS_CAMERA_SIZE = 6;
    private const float CameraTime = 0.25f;
    private const float LongestShow = 6;

    private readonly Subscriptions _events = new();
    private BaseNpc? _npc;
    private ParticleSfx? _effect;
    private TimerEntity? _watch;

    public ElementFocusSystem() => _events.On<MergeOutNpcEvent>(OnMergeNpcFinish);

    public void Dispose()
    {
        _events.Dispose();
        End();
    }

    private void OnMergeNpcFinish(MergeOutNpcEvent message)
    {
        if (message.Result is [{ Level: NPC_HI_LEVEL } npc, ..])
            FocusOnNpc(npc);
    }

    private void FocusOnNpc(BaseNpc npc)
    {
        // Ends a show that still runs, or its timer would be lost and could later cut the new one
        // short.
        End();
        _npc = npc;
        UIManager.SetInputSystem(false);

        // Neither camera nor effect calls back when it is cut short, and input must come back all the same.
        _watch = TimerManager.AddTimer(0.05f, Watch, End, LongestShow);
        var target = new Vector3(npc.Position + new Vector2(0, 1.5f), 0);
        npc.GetWorld().GetMap().MoveTo(target, FOCUS_CAMERA_SIZE, CameraTime, _ => Celebrate(npc));
    }

    private void Celebrate(BaseNpc npc)
    {
        // The camera may arrive after End or after a newer focus; _npc is then another or null.
        if (npc != _npc || !npc.IsAlive)
            return;
        UIManager.OpenUI<SupperSprellUI>();
        npc.Actor.Cheer();
        _effect = SfxManager.PlayParticleSfx(npc, ResDefine.SfxCommon.EffRareBanner2, position: new Vector2(0, 2.3f));
        if (_effect is null)
            End();
    }

    private void Watch()
    {
        // A null effect is no end: it is still missing while the camera moves.
        if (_npc is { IsAlive: false } || _effect is { IsAlive: false })
            End();
    }

    private void End()
    {
        // _npc marks a running show, so a repeated End does not touch the input.
        if (_npc is null)
            return;
        TimerManager.StopTimer(_watch);
        (_npc, _effect, _watch) = (null, null, null);
        UIManager.SetInputSystem(true);
    }
}
