/*
 * Keeps the orb entities of a world in step with their saved records. Generate builds entities for
 * records already listed, while PushOrb adds a new record first and then its entity; both end in
 * CreateLootOrbEntity. Tick hands entities that are no longer alive to PopLootOrb, which takes
 * away entity and record together. At most one orb has the focus, and changes to it go through
 * SetFocusOrb so that the other layers and the listeners hear of it.
 */
using OrvoFramework.Core.Event;
using OrvoFramework.Core.Log;
using OrvoFramework.Game;
using OrvoGame.Config;
using OrvoGame.Config.World;
using OrvoGame.Helper;
using OrvoGame.World.Element;

namespace OrvoGame.World.LootOrb;

/// <summary>The bubbles in which rewards wait above the map.</summary>
public sealed class LootOrbLayer(GameWorld world) : WorldBaseLayer(WorldLayerType.LootOrb, world)
{
    /// <summary>
    /// The world's own record object, not a list private to this layer: what is added or removed
    /// here is what the world holds.
    /// </summary>
    private readonly LootOrbLayerInfo _info = world.GetLootOrbInfo();
    private readonly LootOrbTouchController _touchController = new();
    private LootOrbEntity? _focusOrb;

    public override void Generate()
    {
        // Emptied orbs go before any entity is built, so none appears with nothing to give.
        _info.LootOrbInfoList.RemoveAll(static info => info.ItemList.Count == 0);
        // Walks a copy, so the list may change while entities are being created.
        foreach (var info in _info.LootOrbInfoList.ToArray())
            CreateLootOrbEntity(info);
    }

    public override void Tick(float deltaTime) => _entityList.Foreach(
        static (entity, layer, time) =>
        {
            // A dead orb is not ticked again; it is taken away on the first tick that finds it so.
            // The layer and the time come in as arguments because a static lambda can't capture
            // them.
            if (entity.IsAlive)
                entity.Tick(time);
            else
                layer.PopLootOrb((LootOrbEntity)entity);
        },
        this,
        deltaTime);

    /// <summary>The record alone of an orb of the table; null when there is no such row or it gives nothing.</summary>
    public static LootOrbInfo? ParseCfg(Vector2 worldPos, int orbID)
    {
        if (ConfigManager.Orb[orbID] is not { } data)
            return null;
        // A badly written row and one without content both fail here and are logged, while a
        // missing row has already returned null in silence.
        if (Parse(worldPos, data) is { ItemList.Count: > 0 } info)
            return info;
        OLogger.OError($"LootOrbSystem: parse cfg error {orbID}");
        return null;
    }

    /// <summary>Null when the row is written wrongly.</summary>
    public static List<(int ID, int Count)>? ReadContent(OrbCfgLine data)
    {
        // "12,3|15,1" gives (12, 3) and (15, 1). A blank reward gives an empty list, not null, so
        // a row with only blessing still works. One bad part, even the empty one after a trailing
        // bar, refuses the whole row.
        var content = new List<(int, int)>();
        foreach (var part in string.IsNullOrWhiteSpace(data.Reward) ? [] : data.Reward.Split('|'))
        {
            if (part.Split(',') is not [var first, var second]
                || !int.TryParse(first, out var id)
                || !int.TryParse(second, out var count))
            {
                return null;
            }
            content.Add((id, count));
        }
        return content;
    }

    /// <summary>An orb with nothing in it is refused.</summary>
    public LootOrbEntity? PushOrb(LootOrbInfo? info)
    {
        if (info is not { ItemList.Count: > 0 })
            return null;
        // Only new orbs are recorded and heard. Generate skips this method, as its records are in
        // the list already and would be doubled.
        _info.AddLootOrb(info);
        var orb = CreateLootOrbEntity(info);
        AudioManager.PlaySound(Configure.Audio.World.OrbCreateUri);
        return orb;
    }

    /// <summary>The element goes in with all that its record holds.</summary>
    public void PushOrb(ElementMainEntity master) =>
        PushOrb(new LootOrbInfo(master.Position, [new LootOrbItemInfo(master.Info)]));

    public void PushOrb(
        Vector2Int tile, int id, int count, int nameID = 0, LootOrbQuality quality = LootOrbQuality.Normal) =>
        PushOrb(tile, [id, count], nameID, quality);

    /// <param name="pairs">Id, count, id, count.</param>
    public void PushOrb(
        Vector2Int tile, int[]? pairs, int nameID = 0, LootOrbQuality quality = LootOrbQuality.Normal) =>
        PushOrb(WorldHelper.CreateLootOrbInfo(GetWorldPosition(tile), pairs, nameID, quality, needShowSfx: false));

    /// <summary>As a row of the orb table says; null when there is none or it gives nothing.</summary>
    public LootOrbEntity? PushTableOrb(
        Vector2 worldPos, int orbID, int nameID = 0, LootOrbQuality quality = LootOrbQuality.Normal)
    {
        // A null record passes through both setters untouched, and PushOrb then refuses it.
        var info = ParseCfg(worldPos, orbID);
        info?.SetNameID(nameID);
        info?.SetQuality(quality);
        return PushOrb(info);
    }

    public void PopLootOrb(LootOrbEntity? entity)
    {
        if (entity is null)
            return;
        // The focus is given up before the entity is deleted; otherwise the field would go on
        // pointing at a deleted orb and listeners would never get the null event.
        if (entity == _focusOrb)
            SetFocusOrb(null);
        _entityList.Flush();
        _entityList.Remove(entity);
        _info.RemoveLootOrb(entity.Info);
        WorldFactory.DeleteEntity(entity);
    }

    /// <summary>A list of the caller's own.</summary>
    public List<LootOrbEntity> GetLootOrbList() =>
        [.. _entityList.All(static entity => entity.IsAlive).Cast<LootOrbEntity>()];

    public LootOrbEntity? GetFocusOrb() => _focusOrb;

    /// <summary>Takes the focus from elements and workers. False when nothing changes.</summary>
    public bool SetFocusOrb(LootOrbEntity? entity)
    {
        // Covers null as well: clearing a focus that nobody has sends no event and touches no
        // other layer.
        if (entity == _focusOrb)
            return false;
        // The old orb is told first, while the field still names it. Clearing the focus leaves
        // workers and elements alone, but the event goes out either way, with null for none.
        _focusOrb?.Focus(false);
        _focusOrb = entity;
        if (entity is not null)
        {
            entity.Focus(true);
            GetWorld().GetNpcLayer().SetFocusNpc(null);
            GetWorld().GetElementLayer().SetFocusElement(null);
            AudioManager.PlaySound(Configure.Audio.World.FocusUri);
        }
        EventManager.SendGuarded(new LootOrbFocusEvent(entity));
        return true;
    }

    /// <summary>A new sign would hide them, and take their taps.</summary>
    public void LeaveSigns()
    {
        // The orb in focus may be under the player's finger, so it isn't moved; it gets its own
        // OnMoved on release.
        foreach (var orb in GetLootOrbList())
            if (orb != _focusOrb)
                orb.OnMoved();
    }

    public void PlayAllOrbShowSfx()
    {
        foreach (var orb in GetLootOrbList())
            orb.PlayShowSfx();
    }

    private static LootOrbInfo? Parse(Vector2 worldPos, OrbCfgLine data)
    {
        var info = new LootOrbInfo();
        info.SetPosition(worldPos);
        if (ReadContent(data) is not { } content)
            return null;
        // Each count becomes that many separate pieces: (12, 3) adds three. Blessing follows as a
        // single piece, whatever its amount.
        foreach (var (id, count) in content)
            info.ItemList.AddRange(LootOrbItemInfo.Many(id, count));
        if (data.BlessingValue > 0)
            info.ItemList.Add(LootOrbItemInfo.Blessing(data.BlessingValue));
        return info;
    }

    private LootOrbEntity CreateLootOrbEntity(LootOrbInfo info)
    {
        // Shared by new and loaded orbs. OnMoved runs before the orb can be touched or is in the
        // entity list.
        var entity = WorldFactory.CreateLootOrb(this, info);
        entity.OnMoved();
        _touchController.Register(entity);
        _entityList.Add(entity);
        return entity;
    }
}
