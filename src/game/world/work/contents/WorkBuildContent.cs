/*
 * Sums the build speed of the order's present workers each tick and, once the needed amount is
 * reached, replaces the building element with what its merge yields. Perform puts a worker on the
 * list that Tick reads, and ContractEnd takes it off again. The dust effect and the progress
 * window start with the first Perform and last until Dispose.
 */
using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.UI;
using OrvoGame.UI.World;
using OrvoGame.World.Element;
using OrvoGame.World.Npc;
using Resource;

namespace OrvoGame.World.Work;

/// <summary>Each builder adds its speed. The progress is lost when the last one leaves.</summary>
public sealed class WorkBuildContent(WorkOrder order) : WorkBaseContent(order)
{
    private readonly ElementMainEntity _buildEntity = (ElementMainEntity)order.Applicant;
    private readonly float _needTime = GetWorkAmount((ElementMainEntity)order.Applicant);
    private readonly List<BaseNpc> _builders = [];
    private readonly LoopEffect _dust = new(
        order.Applicant, ResDefine.SfxWorld.EffElementBuild, ((ElementMainEntity)order.Applicant).MiddleOffset);
    private WorldBuildUI? _buildUI;
    private float _currentTime;

    public float GetCurrentTime() => _currentTime;

    public float GetNeedTime() => _needTime;

    public override void Perform(WorkContract contract)
    {
        _builders.Add(contract.Worker);
        var middle = _buildEntity.MiddleOffset;
        _dust.Show(true);
        // Later builders find the window already open; Dispose clears the field.
        _buildUI ??= SceneHelper.OpenUI<WorldBuildUI>(_buildEntity, new Vector3(middle + Vector2.UnitY, 0), this);
    }

    public override void ContractEnd(WorkContract contract) => _builders.Remove(contract.Worker);

    public override void Tick(float deltaTime)
    {
        foreach (var builder in _builders)
            _currentTime += builder.CalcFinalAttr(NpcAttrIndex.BuildSpeed) * deltaTime;
        // OnBuild takes the world from the first builder, so the list must not be empty. Example:
        // speeds 1.5 and 0.5 with a delta of 0.5 add 1 per tick.
        if (_builders.Count > 0 && _currentTime >= _needTime)
            OnBuild();
    }

    public override void Dispose()
    {
        _dust.Show(false);
        SceneHelper.CloseUI(_buildUI);
        _buildUI = null;
    }

    private void OnBuild()
    {
        // A copy, so a ContractEnd during the steps below can't disturb the loop over the workers.
        var builders = _builders.ToArray();
        var layer = builders[0].GetWorld().GetElementLayer();
        var results = _buildEntity.Cfg.Merge?.Calculate() ?? [];
        var tile = _buildEntity.Location.Position;
        layer.PopElement(_buildEntity);
        foreach (var result in results)
            layer.PushElement(result.ID, tile, true, true);
        AudioManager.PlaySound(Configure.Audio.World.ElementUpUri);
        foreach (var builder in builders)
            builder.Actor.Cheer();
        Order.Complete();
    }
}
