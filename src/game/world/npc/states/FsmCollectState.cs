/*
 * Adds a progress clock and a bar to the shared work state. OnEnter takes the amount of work and
 * the callback from the event, OnTick adds speed times elapsed time until the amount is reached,
 * and OnExit closes the bar.
 */
using OrvoGame.Helper;
using OrvoGame.UI;
using OrvoGame.UI.World;
using OrvoGame.World.Work;

namespace OrvoGame.World.Npc;

internal sealed class FsmCollectState(BaseNpc master)
    : FsmWorkState(master, NpcClip.Collect, Configure.Audio.World.NpcCollectUri)
{
    private WorldNpcWorkUI? _workUI;
    private Action? _finished;
    private float _collectTime;
    private float _currentTime;

    public override void OnEnter(NpcEvent? message)
    {
        var collect = (NpcCollectEvent)message!;
        _finished = collect.Finished;
        _collectTime = WorkBaseContent.GetWorkAmount(collect.Target);
        _currentTime = 0;
        base.OnEnter(message);
        _workUI = SceneHelper.OpenUI<WorldNpcWorkUI>(Master, new Vector3(Master.Actor.Top, -1));
        _workUI?.RefreshInfo(0, 1);
    }

    public override void OnTick(float deltaTime)
    {
        var speed = TalentHelper.CalculateNpcCollectTime(Master.CalcFinalAttr(NpcAttrIndex.CollectSpeed));
        _currentTime += speed * deltaTime;
        if (_currentTime >= _collectTime)
        {
            // The callback has to bring about the change of state, or the next tick calls it
            // again. Nothing may follow it here, since OnExit may already have run inside it.
            _finished?.Invoke();
            return;
        }
        _workUI?.RefreshInfo(_currentTime, _collectTime);
        base.OnTick(deltaTime);
    }

    public override void OnExit()
    {
        base.OnExit();
        SceneHelper.CloseUI(_workUI);
        _workUI = null;
        _finished = null;
    }
}
