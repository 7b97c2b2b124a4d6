namespace OrvoGame.World.Floating;

/// <summary>Things that the wind carries over the map. They are not saved.</summary>
public sealed class FloatingSystem(GameWorld world) : WorldBaseSystem(world)
{
    private const float Headway = 4;

    private readonly List<FloatingItem> _itemList = [];

    public void Generate()
    {
        foreach (var data in _world.GetMapData().FloatingData)
        {
            AppendFloating(new FloatingDescriptor(
                data.ElementID, data.MinCount, data.MaxCount, data.MinGroup, data.MaxGroup, data.MinInterval,
                data.MaxInterval));
        }
    }

    public void AppendFloating(FloatingDescriptor desc) => _itemList.Add(new FloatingItem(_world, desc));

    public override void Tick(float deltaTime)
    {
        foreach (var item in _itemList)
            item.Tick(deltaTime);
    }

    /// <summary>The first kind comes with the next tick, the others a little later: none hides another.</summary>
    public void DeliverAtOnce()
    {
        for (var i = 0; i < _itemList.Count; i++)
            _itemList[i].DeliverIn(i * Headway);
    }

    public override void Dispose()
    {
        _itemList.ForEach(static item => item.Dispose());
        _itemList.Clear();
    }
}
