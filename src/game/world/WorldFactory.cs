/*
 * Builds the scene entities of a world and takes them down again. Startup fills one pool per
 * configured stone and fog template, and those two kinds are spawned from their pools, while the
 * other kinds that have a scene object get a new one from its template. Finished entities go
 * through Place, which hangs them in a layer of the map and sets their position, so both Startup
 * and the map of WorldManager must come first. DeleteEntity is the way back: it disposes an entity
 * and returns pooled objects to the pool they came from.
 */
using OrvoFramework;
using OrvoFramework.Core.Log;
using OrvoFramework.Core.ObjectPool;
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Config;
using OrvoGame.Config.World;
using OrvoGame.Helper;
using OrvoGame.World.Element;
using OrvoGame.World.Element.Entity;
using OrvoGame.World.Floating;
using OrvoGame.World.Fog;
using OrvoGame.World.LootOrb;
using OrvoGame.World.Npc;
using OrvoGame.World.Stone;
using OrvoGame.World.Unlock;
using Resource;

namespace OrvoGame.World;

/// <summary>Makes every entity of a world and puts it in its layer; stones and fog are pooled.</summary>
public static class WorldFactory
{
    /// <summary>
    /// The same for all workers; it goes into the attribute array as its last value, since the
    /// config line isn't asked for it.
    /// </summary>
    private const float NpcRadius = 0.6f;

    /// <summary>
    /// Indexed by stone ID minus one, because stone IDs start at 1. Empty outside Startup and
    /// Shutdown, so that spawning or recycling then fails with an index error.
    /// </summary>
    private static SceneObjectPool[] _stonePools = [];
    /// <summary>
    /// Indexed by the fog type that CreateFog chooses, 0 to 6, so the configuration has to list at
    /// least seven templates, in that order.
    /// </summary>
    private static SceneObjectPool[] _fogPools = [];

    /// <summary>
    /// A missing template throws here, through Create, and stops the start instead of failing later
    /// in the middle of a map.
    /// </summary>
    public static void Startup()
    {
        _stonePools = [.. Configure.World.WorldStone.Select(static (uri, i) => CreatePool($"Stone{i + 1}", uri))];
        _fogPools = [.. Configure.World.WorldFog.Select(static (uri, i) => CreatePool($"Fog{i}", uri))];
    }

    /// <summary>
    /// Stones and fog must be deleted before this, as DeleteEntity needs their pools; WorldManager
    /// therefore unloads the world first.
    /// </summary>
    public static void Shutdown()
    {
        foreach (var pool in _stonePools.Concat(_fogPools))
            ObjectPoolManager.DeletePool(pool);
        _stonePools = [];
        _fogPools = [];
    }

    /// <summary>
    /// The ID must lie between 1 and the number of configured stones. It is kept in the entity,
    /// where DeleteEntity reads it to find the pool again.
    /// </summary>
    public static StoneEntity CreateStone(StoneLayer layer, int stoneID, WorldLocation location)
    {
        var tile = location.Position;
        var trans = _stonePools[stoneID - 1].Spawn();
        var stone = new StoneEntity($"Stone<{tile.X},{tile.Y}>", trans, stoneID, location, layer);
        return Place(stone, WorldLayerType.Stone, layer.GetWorldPosition(tile));
    }

    public static FogEntity CreateFog(FogLayer layer, Vector2Int tile, int fogValue)
    {
        // By the tile, not by chance: the clouds look the same at every visit, and their pools stop growing.
        var scatter = (uint)(tile.X * 73856093 ^ tile.Y * 19349663) / 7 % 100;
        var map = layer.GetWorld().GetMapData();
        var property = map.PropertyData[tile.X, tile.Y];
        // The first match wins, so paid fog comes before hedge, and scatter only picks the
        // variant. Tile (0,1) gives 19349663 / 7 % 100 = 37: type 3 when paid, 5 in a hedge, 1
        // otherwise. Tile (1,0) gives 70, and so 4, 6 or 2.
        var typeID = (Configure.World.FogPaidInfo.ContainsKey(fogValue), property.IsHedge, scatter) switch
        {
            (true, _, < 40) => 3,
            (true, _, _) => 4,
            (_, true, < 50) => 5,
            (_, true, _) => 6,
            (_, _, < 30) => 0,
            (_, _, < 50) => 1,
            _ => 2,
        };
        // The type chosen above is both the pool index and part of the entity, and the two must
        // agree or the object is recycled into the wrong pool.
        var fog = new FogEntity($"Fog<{tile.X},{tile.Y}>", _fogPools[typeID].Spawn(), tile, layer, typeID, fogValue);
        fog.ShowInside(map.ElementData.At(tile), property.UnlockState);
        return Place(fog, WorldLayerType.Fog, layer.GetWorldPosition(tile));
    }

    public static UnlockBlessingEntity CreateBlessingEntity(UnlockBlessingLayer layer, Vector2 worldPos, int value)
    {
        var entity = new UnlockBlessingEntity($"BlessingEntity({value})", Create(ResDefine.Map.Blessing), layer, value);
        return Place(entity, WorldLayerType.Blessing, worldPos);
    }

    /// <summary>Null for an unknown id or a missing template.</summary>
    public static ElementMainEntity? CreateElementMain(ElementLayer layer, ElementInfo info, WorldLocation location)
    {
        if (ConfigManager.Element[info.ElementID] is not { } line)
            return null;
        // One broken element costs only itself: it is logged and left out, so callers have to cope
        // with null.
        if (CreateElementObject(line) is not { } trans)
        {
            OLogger.OError($"error element({info.ElementID}) res : {line.Model} - {line.Res}");
            return null;
        }
        var tile = location.Position;
        var name = $"Element<{tile.X},{tile.Y}>[{info.ElementID}]";
        var entity = ElementClasses.CreateEntity(line, name, trans, layer, info, location);
        return Place(entity, WorldLayerType.Element, layer.GetWorldPosition(tile));
    }

    /// <summary>
    /// Takes its master instead of a template, and isn't put in a layer here.
    /// </summary>
    public static ElementSlaveEntity CreateElementSlave(ElementMainEntity master, WorldLocation location) =>
        new("Salve", master, location);

    public static FloatingNormalEntity CreateFloatingNormal(int elementID, int elementCount, Vector2 worldPos)
    {
        var entity = new FloatingNormalEntity("Floating", Create(ResDefine.Map.Floating), elementID, elementCount);
        return Place(entity, WorldLayerType.Floating, worldPos);
    }

    public static FloatingAdEntity CreateFloatingAd(Vector2 worldPos) =>
        Place(new FloatingAdEntity("FloatingAd", Create(ResDefine.Map.Floatingad)), WorldLayerType.Floating, worldPos);

    public static LootOrbEntity CreateLootOrb(LootOrbLayer layer, LootOrbInfo info)
    {
        var orb = new LootOrbEntity("LootOrb", Create(ResDefine.Map.Lootorb), layer, info);
        return Place(orb, WorldLayerType.LootOrb, info.Position);
    }

    /// <summary>Null for an unknown id or a missing template.</summary>
    public static BaseNpc? CreateNpc(NpcLayer layer, BaseNpcInfo info)
    {
        if (ConfigManager.Npc[info.ID] is not { } line)
            return null;
        if (AssetManager.CreateTemplateSync(WorldHelper.GetNpcTemplateUri(line.Res)) is not { } trans)
        {
            OLogger.OError($"error npc({info.ID}) res : {line.Res}");
            return null;
        }
        // Told apart only by their position in the array, so a change of order must be matched
        // where BaseNpc reads them. Attack speed is configured in ten-thousandths: 15000 becomes
        // 1.5.
        float[] attributes =
        [
            line.Attack, line.AttackSpeed / 10000f, line.AttackRange, line.MoveSpeed, line.QuickMoveSpeed,
            line.BuildSpeed, line.CollectSpeed, NpcRadius,
        ];
        var npc = new BaseNpc($"Npc{info.ID}", trans, layer, info, attributes);
        Place(npc, WorldLayerType.Npc, info.Position);
        // A carry ID of 0 means empty hands; otherwise the saved load is handed back to the
        // worker.
        if (info.CarryID != 0)
            npc.Work.SetCarry(new WeightItem(info.CarryID, info.CarryCount, 0, 0));
        return npc;
    }

    public static void DeleteEntity(WorldBaseEntity? entity)
    {
        // Fetched before Dispose, because the pool needs the object after the entity is done with
        // it. Null is accepted and does nothing, and entities other than stones and fog are only
        // disposed.
        var trans = entity?.GetTransform();
        entity?.Dispose();
        if (entity is StoneEntity stone)
            _stonePools[stone.StoneID - 1].Recycle(trans);
        else if (entity is FogEntity fog)
            _fogPools[fog.FogTypeID].Recycle(trans);
    }

    private static SceneObjectPool CreatePool(string name, AssetUri uri) =>
        ObjectPoolManager.CreateSceneObjectPool(name, Create(uri))!;

    /// <summary>
    /// For templates no world can do without: throws where the element and worker methods log and
    /// return null.
    /// </summary>
    private static SceneObject Create(AssetUri uri) =>
        AssetManager.CreateTemplateSync(uri) ?? throw new OrvoException($"No world without {uri}");

    /// <summary>Its own model, or else the common one with its picture.</summary>
    private static SceneObject? CreateElementObject(ElementCfgLine line)
    {
        // A blank model name and a model that can't be loaded both fall through to the common
        // template.
        if (!string.IsNullOrWhiteSpace(line.Model)
            && AssetManager.CreateTemplateSync(Configure.Map.GetMapElementModel(line.Model)) is { } model)
            return model;
        // Null only when the common template is missing too, which CreateElementMain reports.
        // Without a picture name the template keeps the picture it came with.
        var trans = AssetManager.CreateTemplateSync(Configure.World.BaseElementUri);
        var renderer = trans?.Find("base/renderer")?.Get<SpriteRenderer>();
        if (!string.IsNullOrWhiteSpace(line.Res))
            SpriteHelper.ReplaceSprite(renderer, Configure.Map.GetMapElementRes(line.Res));
        return trans;
    }

    private static T Place<T>(T entity, WorldLayerType layer, Vector2 worldPos)
        where T : WorldBaseEntity
    {
        // Joins the layer before it is positioned, so that the world position set here is the last
        // word.
        WorldManager.GetMap().AddToLayer(layer, entity);
        entity.Position = worldPos;
        return entity;
    }
}
