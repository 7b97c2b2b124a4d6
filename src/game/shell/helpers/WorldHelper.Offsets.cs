/*
 * Looks up offsets and jar effects for an element by the width and height of the tiles it covers.
 * Four of the lookups share the key from GetFootprintKey, so the tables in Configure must be keyed
 * by the same formula.
 */
using OrvoFramework.Game;
using OrvoGame.World;
using OrvoGame.World.Element;
using OrvoGame.World.Element.Entity;

namespace OrvoGame.Helper;

/// <summary>Where things hang on an element, by the tiles that it covers.</summary>
public static partial class WorldHelper
{
    public static Vector3 GetElementEntryUIOffset(ElementBaseEntity entity) =>
        Configure.World.ElementEntryUiOffset[GetFootprintKey(entity)];

    public static Vector2 GetElementTapUiOffset(ElementBaseEntity entity) =>
        Configure.World.ElementTapUiOffset[GetFootprintKey(entity)];

    public static AssetUri GetElementJarUri(ElementBaseEntity entity) =>
        Configure.World.ElementJarSfx[GetFootprintKey(entity)];

    public static AssetUri GetElementJarBreakUri(ElementBaseEntity entity) =>
        Configure.World.ElementJarBreakSfx[GetFootprintKey(entity)];

    /// <summary>
    /// Only the square footprints of one and two tiles are lifted; every other size keeps the jar
    /// at the element's origin.
    /// </summary>
    public static Vector3 GetElementJarOffset(ElementBaseEntity entity) =>
        entity.Location.Size is (1, 1) or (2, 2) ? new Vector3(0, 0.45f, 0) : Vector3.Zero;

    /// <summary>Where the element's template has its picture.</summary>
    public static Vector2 GetElementBasePosition(int elementId)
    {
        // The picture's place is known only from a built element, so a sample is made in the open
        // world's layer; without a world the answer is zero.
        if (!IsElement(elementId) || WorldManager.GetWorld()?.GetElementLayer() is not { } layer)
            return Vector2.Zero;
        var anywhere = new WorldLocation(Vector2Int.Zero);
        var sample = WorldFactory.CreateElementMain(layer, new ElementInfo(elementId), anywhere);
        // Must be read before the sample is deleted. As each call builds and removes an entity,
        // avoid calling this every frame.
        var position = sample?.Actor.GetRenderTrans().LocalPosition.AsVector2() ?? Vector2.Zero;
        WorldFactory.DeleteEntity(sample);
        return position;
    }

    /// <summary>
    /// Width and height in one number: 2 by 1 gives 302, 1 by 2 gives 601. Sizes stay distinct
    /// while the width is below 300.
    /// </summary>
    private static int GetFootprintKey(ElementBaseEntity entity) =>
        entity.Location.Size.X + 300 * entity.Location.Size.Y;
}
