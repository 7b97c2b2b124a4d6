/*
 * Keeps the elements of a world as a grid by tile, which is filled from map data, changed tile by
 * tile, and written to and read from an archive under one key.
 */
using OrvoFramework.Core.Archive;
using OrvoGame.Helper;
using OrvoGame.World.Element.Entity;

namespace OrvoGame.World.Element;

public sealed class ElementLayerInfo : IArchiveInfo
{
    /// <summary>Each element on its anchor tile. Null until the world is built from a map.</summary>
    public ElementInfo?[,]? ElementInfoList { get; set; }

    public void SetMapData(MapMetaData data)
    {
        ElementInfoList = new ElementInfo?[data.Width, data.Height];
        for (var x = 0; x < data.Width; x++)
            for (var y = 0; y < data.Height; y++)
                if (WorldHelper.IsElement(data.ElementData[x, y]))
                    ElementInfoList[x, y] = new ElementInfo(data.ElementData[x, y]);
    }

    /// <summary>
    /// Null empties the tile. The grid must exist by now, from SetMapData or Decode, or this
    /// throws.
    /// </summary>
    public void SetElementInfo(Vector2Int position, ElementInfo? info) =>
        ElementInfoList![position.X, position.Y] = info;

    public void Encode(ArchiveEncoder encoder) => encoder.WriteSubArray2("ElementInfoList", ElementInfoList);

    public void Decode(ArchiveDecoder decoder) =>
        ElementInfoList = decoder.ReadSubArray2("ElementInfoList", ElementInfoList);
}
