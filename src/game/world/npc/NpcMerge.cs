/*
 * Turns three or five workers into whatever the first one's merge table yields. The constructor
 * already fixes who is used up, what is drawn and what the power was before; Run then books it
 * through Commit, and a second Run would book it again. After that a parallel group lets the
 * used-up workers gather, leave the world and report Done, which leads to ShowResults. There the
 * booked workers enter the world and the hidden elements come into sight.
 */
using OrvoFramework.Core.Async.Group;
using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Config;
using OrvoGame.Config.World;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.World.Element;

namespace OrvoGame.World.Npc;

/// <summary>
/// One merge of workers. All that it gives and takes is booked at once, so that any save holds it; then they fly
/// together, and the results show themselves.
/// </summary>
internal sealed class NpcMerge(List<BaseNpc> npcList, Vector2 center)
{
    private readonly NpcLayer _layer = npcList[0].GetLayer();
    private readonly GameWorld _world = npcList[0].GetWorld();
    /// <summary>
    /// Three or four workers give 3 used and one draw, five or more give 5 used and two draws: of
    /// seven, the last two stay as they are. Fewer than three make the slice throw.
    /// </summary>
    private readonly List<BaseNpc> _consumed = npcList[..(npcList.Count > 4 ? 5 : 3)];
    private readonly List<int> _resultIds = Draw(npcList[0].Config, npcList.Count > 4 ? 2 : 1);
    private readonly List<BaseNpcInfo> _newNpcs = [];
    private readonly List<ElementMainEntity> _newElements = [];
    private readonly int _powerBefore = HomeManager.GetDragonPower();

    public void Run()
    {
        // Nothing drawn, nothing taken; ShowResults also relies on at least one id.
        if (_resultIds.Count == 0)
            return;
        Commit();
        var group = GroupManager.CreateParallelGroup(ShowResults);
        foreach (var npc in _consumed)
            group.CreateParamItem(Gather, npc);
        group.Execute();
        Analyzer.CoreEntity.Merge(npcList[0].NpcID, npcList.Count, 0);
        EventManager.SendGuarded(new MergeNpcEvent(npcList, _resultIds));
    }

    private static List<int> Draw(NpcCfgLine config, int draws)
    {
        // An item counts as often as its Count says: two draws with counts 1 and 2 make three ids.
        // Without a merge table the list stays empty.
        var ids = new List<int>();
        for (var i = 0; i < draws; i++)
            if (config.Merge?.Calculate() is { } item)
                ids.AddRange(Enumerable.Repeat(item.ID, item.Count));
        return ids;
    }

    /// <summary>Takes before it gives: missions and mist must not see a power that the camp never has.</summary>
    private void Commit()
    {
        foreach (var npc in _consumed)
            Consume(npc);
        foreach (var id in _resultIds)
        {
            if (ConfigManager.Npc[id] is { } config)
                BookNpc(config);
            else
                BookElement(id);
        }
    }

    private void BookNpc(NpcCfgLine config)
    {
        var info = _layer.CreateNpcInfo(config.ID, center + MathHelper.RandCircle(1));
        _newNpcs.Add(info);
        // In the save before the next name is drawn, so that CreateNpcInfo can steer clear of this
        // one's.
        _layer.AddNpcToArchive(info);
        NpcDataHandler.Give(_world, config);
    }

    private void BookElement(int id)
    {
        var tile = npcList[0].GetMapPosition();
        var element = _world.GetElementLayer().PushElement(id, tile, true, true);
        if (element is null)
            return;
        // It has its tile already, but stays hidden until ShowResults.
        element.SetActive(false);
        _newElements.Add(element);
    }

    private void Consume(BaseNpc npc)
    {
        _layer.LetGo(npc);
        // Keeps the matcher from finding it, and PopNpc from taking its power back a second time.
        npc.IsMerging = true;
        _layer.DeleteNpcFromArchive(npc.Info);
        npc.AI.EnableAI(false);
        npc.Work.PushCarry(true);
        npc.Work.StopWork();
        NpcDataHandler.TakeBack(_world, npc.Config);

        // One who was indoors joins the others in sight.
        _world.BuildSys.HouseContainer.Forget(npc);
        npc.Scale = Vector2.One;
        npc.SetActive(true);
    }

    private void Gather(GroupItem step, BaseNpc npc)
    {
        npc.Position = center + MathHelper.RandCircle(1);
        npc.Actor.Gather(center, () =>
        {
            npc.PopSelf();
            step.Done();
        });
    }

    private void ShowResults()
    {
        foreach (var element in _newElements.Where(static element => element.IsAlive))
        {
            element.SetActive(true);
            element.Actor.Popup();
            MiscHelper.PlayShopNewItemSfx(element);
        }
        // Saved and rewarded in BookNpc, hence false for isNeedSave; true would do both twice.
        // Those that could not be made are dropped.
        var born = _newNpcs.Select(info => _layer.PushNpc(info, true, false)).OfType<BaseNpc>().ToList();
        if (WorldHelper.IsNpc(_resultIds[^1]))
            NpcDataHandler.ShowPowerGain(born.FirstOrDefault(), _powerBefore);
        Analyzer.CoreEntity.MergeGain(_resultIds);
        AudioManager.PlaySound(Configure.Audio.Home.MergeNpcUri);
        EventManager.SendGuarded(new MergeOutNpcEvent(born));
    }
}
