/*
 * Keeps one open note per entity and closes it when its time is up or its entity is gone. OpenTips
 * creates or renews a note, CloseTips sets its time to zero, and Tick does the actual closing, so
 * the dictionary is the single record of what is open.
 */
using OrvoGame.UI;
using OrvoGame.UI.World;

namespace OrvoGame.World;

/// <summary>Short-lived notes over entities, at most one each.</summary>
public sealed class WorldTipsSystem(GameWorld world) : WorldBaseSystem(world)
{
    private const float LifeTime = 2;
    private const float Depth = -80;

    private readonly Dictionary<WorldBaseEntity, WorldBaseTipsUI> _tipsList = [];

    /// <summary>Opens the tips or keeps them open; null while the entity shows others.</summary>
    public T? OpenTips<T>(WorldBaseEntity? entity, float offsetX, float offsetY, params object?[] paramsList)
        where T : WorldBaseTipsUI, new()
    {
        if (entity is null)
            return null;
        if (!_tipsList.TryGetValue(entity, out var open))
        {
            open = SceneHelper.OpenUI<T>(entity, new Vector3(offsetX, offsetY, Depth), paramsList);
            if (open is not null)
                _tipsList.Add(entity, open);
        }
        // A note of another type gives null here and its time is not renewed.
        var tips = open as T;
        tips?.ResetLifeTime(LifeTime);
        return tips;
    }

    /// <summary>They go with the next tick.</summary>
    public void CloseTips(WorldBaseEntity entity) => _tipsList.GetValueOrDefault(entity)?.ResetLifeTime(0);

    public override void Tick(float deltaTime)
    {
        foreach (var (entity, tips) in _tipsList)
        {
            if (entity.IsAlive && tips.LifeTime > 0)
                continue;
            // Removing from a Dictionary inside its own foreach is allowed in modern .NET; adding
            // would break the walk.
            _tipsList.Remove(entity);
            SceneHelper.CloseUI(tips);
        }
    }

    public override void Dispose()
    {
        foreach (var tips in _tipsList.Values)
            SceneHelper.CloseUI(tips);
        _tipsList.Clear();
    }
}
