using OrvoGame.Helper;
using OrvoGame.World.Element;

namespace OrvoGame.Guide;

/// <summary>Where to drag a thing, and how many of its kind it would meet there.</summary>
public readonly record struct MergeAdvice(Vector2Int Goal, int Company)
{
    private static readonly Vector2Int[] Around = [new(0, 0), new(-1, 0), new(1, 0), new(0, 1), new(0, -1)];

    public bool Merges => Company + 1 >= MergeYield.SmallestGroup;

    /// <summary>
    /// To the most of its kind, near before far. On one of them if that merges; else beside, lest it push one away.
    /// </summary>
    public static MergeAdvice For(ElementLayer layer, ElementMainEntity thing)
    {
        var from = thing.Location.Position;
        return layer.Matcher.WithID(thing.ElementID)
            .Where(other => other != thing)
            .SelectMany(other => Around.Select(step => other.Location.Position + step))
            .Where(tile => tile != from && layer.IsUsablePosition(tile)
                && (layer.GetMainElement(tile)?.ElementID ?? thing.ElementID) == thing.ElementID)
            .Select(tile => new MergeAdvice(tile, layer.MergeController.GetMergeList(thing, tile).Count))
            .OrderByDescending(static advice => advice.Company)
            .ThenBy(advice => advice.Merges == (layer.GetMainElement(advice.Goal) is null))
            .ThenBy(advice => MatrixUtil.TileToWorldVector((Vector2)(advice.Goal - from)).Length())
            .FirstOrDefault(new MergeAdvice(from, 0));
    }
}
