namespace Tolvan.Engine;

internal static class VisitExtensions
{
    /// <summary>Reaches every item although hooks may move or remove some meanwhile; an item must not mind a second visit.</summary>
    public static void VisitAll<T>(this List<T> items, Action<T> visit)
        where T : class
    {
        for (var i = 0; i < items.Count; i++)
        {
            var item = items[i];
            visit(item);
            if (i >= items.Count || items[i] != item)
                i = -1;
        }
    }
}
