using OrvoGame.World.Element.Entity;

namespace OrvoGame.World.Element;

/// <summary>Wakes its own tile when a neighbour wakes; its handler passes that on.</summary>
public sealed class ElementBlessingStuffEntity : ElementMainEntity
{
    public ElementBlessingStuffEntity(
        string name, SceneObject trans, ElementLayer layer, ElementInfo info, WorldLocation location)
        : base(name, trans, layer, info, location) => _events.On<UnlockStoneEvent>(OnUnlockStone);

    private void OnUnlockStone(UnlockStoneEvent evt)
    {
        var (x, y) = evt.Position - Location.Position;
        if (IsAlive && Math.Abs(x) + Math.Abs(y) == 1)
            GetWorld().UnlockSys.UnlockPosition(Location.Position);
    }
}
