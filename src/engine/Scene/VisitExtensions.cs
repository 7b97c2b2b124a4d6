namespace Tolvan.Engine;

internal static class VisitExtensions
{
    /// <summary>
    /// Reaches every item although hooks may move or remove some meanwhile; an item must not mind a second visit.
    /// </summary>
    public static void VisitAll<T>(this List<T> items, Action<T> visit)
    {
        int changes;
        do
        {
            changes = Host.Scene.Changes;
            for (var i = 0; i < items.Count; i++)
                visit(items[i]);
        }
        while (changes != Host.Scene.Changes);
    }
}
