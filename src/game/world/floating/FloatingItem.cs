/*
 * Runs a clock that sends out waves and ticks the entities of earlier ones until they die.
 * DeliverWave adds bundles, and at times an ad gift in the camp, left of the land; Add also
 * registers each for touches. Entities only mark themselves dead: Tick and Dispose do the
 * deleting.
 */
using OrvoGame.Data.Instruction;
using OrvoGame.Helper;

namespace OrvoGame.World.Floating;

/// <summary>The waves of one kind of thing, and those of its bundles that are on their way.</summary>
public sealed class FloatingItem(GameWorld world, FloatingDescriptor desc) : IDisposable
{
    /// <summary>Out of view at first, but soon over the land.</summary>
    private const float Approach = 5;

    /// <summary>
    /// Kept free below the northern shore.
    /// </summary>
    private const float Headroom = 1.5f;

    private readonly List<FloatingBaseEntity> _entityList = [];
    private readonly FloatingTouchController _touchController = new();
    private float _interval = DrawInterval(desc);
    private float _currentTime;

    public void Tick(float deltaTime)
    {
        _currentTime += deltaTime;
        if (_currentTime >= _interval)
        {
            _currentTime = 0;
            // While floating things are not open yet, the wave is skipped and the same interval
            // runs again.
            if (InstructionDataManager.Instance.GetCapacityState(InstructionActionType.OpenFloat))
                DeliverWave();
        }
        // Backwards, so that removing one does not shift those still to be ticked.
        for (var i = _entityList.Count - 1; i >= 0; i--)
        {
            var entity = _entityList[i];
            entity.Tick(deltaTime);
            if (entity.IsAlive)
                continue;
            WorldFactory.DeleteEntity(entity);
            _entityList.RemoveAt(i);
        }
    }

    /// <summary>
    /// Sets the clock back from the end: with an interval of 60, 10 seconds put it at 50. More
    /// seconds than the interval make it negative, which simply waits longer.
    /// </summary>
    public void DeliverIn(float seconds) => _currentTime = _interval - seconds;

    public void Dispose()
    {
        _entityList.ForEach(WorldFactory.DeleteEntity);
        _entityList.Clear();
    }

    private static float DrawInterval(FloatingDescriptor desc) => Host.Random.Range(desc.MinInterval, desc.MaxInterval);

    private void DeliverWave()
    {
        // Never further left than the map itself.
        var left = Math.Max(world.GetMap().MinX, world.GetMap().Shores.Min.X - Approach);
        var total = 0;
        for (var bundles = Host.Random.Range(desc.MinGroup, desc.MaxGroup); bundles > 0; bundles--)
        {
            var count = Host.Random.Range(desc.MinCount, desc.MaxCount);
            var start = new Vector2(left + Host.Random.Range(-2, 3), RandomFloatingY());
            Add(WorldFactory.CreateFloatingNormal(desc.ElementID, count, start));
            total += count;
        }
        // Each wave draws the wait for the next one.
        _interval = DrawInterval(desc);
        Analyzer.CoreEntity.FloatShow(desc.ElementID, false, total);
        if (WorldHelper.IsCampWorld() && Host.Random.Range(0, 100) < Configure.Home.FLOATING_AD_PROB)
        {
            Add(WorldFactory.CreateFloatingAd(new Vector2(left - 3, RandomFloatingY())));
            Analyzer.CoreEntity.FloatShow(Configure.Home.FLOATING_AD_ELEMENT_ID, true, 1);
        }
    }

    private void Add(FloatingBaseEntity entity)
    {
        _entityList.Add(entity);
        _touchController.Register(entity);
    }

    /// <summary>
    /// Over land, but below the panel at the top. Near the start at first; the more mist has lifted, the wider they
    /// spread.
    /// </summary>
    private float RandomFloatingY()
    {
        var fog = world.GetFogLayer();
        // Runs from 0 to just under 1: 30 chunks against 9 unlocked give 30 / 40 = 0.75. The added
        // 1 also prevents a division by zero.
        var closed = fog.GetChunkCount() / (fog.GetChunkCount() + fog.GetUnlockChunkCount() + 1f);
        // With a height of 40, a start at row 20 and 0.75 closed, low is 7 + 3 = 10 and high is 32
        // - 3 = 29.
        var low = (int)float.Lerp(-5, world.BeginPos.Y - 8, closed) + 3;
        var high = (int)float.Lerp(world.Height + 5, world.BeginPos.Y + 8, closed) - 3;
        var y = world.GetTileWorldPosWithIndex(new Vector2Int(0, Host.Random.Range(low, high))).Y;
        var (south, north) = (world.GetMap().Shores.Min.Y, world.GetMap().Shores.Max.Y - Headroom);
        // A height off the land is drawn anew instead of clamped, so they do not gather at its
        // edge. Max keeps the range from turning over on land lower than the headroom.
        return y >= south && y <= north ? y : Host.Random.Range(south, Math.Max(south, north));
    }
}
