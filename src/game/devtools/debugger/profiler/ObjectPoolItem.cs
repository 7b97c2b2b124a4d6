/*
 * Draws a count of the object pools and then a section for each, with its type, its used and idle
 * counts and a row of column titles. The list is asked for again on each draw, so nothing is kept
 * here between draws.
 */
using OrvoFramework.Core.ObjectPool;

namespace OrvoFramework.Extend.Debug;

public static partial class DebuggerProfiler
{
    public sealed class ObjectPoolItem : ScrollableDebuggerDrawItem
    {
        /// <summary>Nothing stands below them: pools keep no record of single objects.</summary>
        private static readonly (string Title, float Width)[] Columns =
        [
            ("<b>Is Used</b>", 80), ("<b>Use _count</b>", 80), ("<b>Use Time</b>", 80),
            ("<b>Last Spawn Time</b>", 120), ("<b>Last Recycle Time</b>", 120),
        ];

        protected override void OnDrawScrollable()
        {
            var pools = ObjectPoolManager.GetObjectPoolList();
            // This section has to close before the loop, or the pools' sections would open inside
            // it.
            using (Section("Object Pool Information"))
                DrawItem("Object Pool _count", $"{pools.Length}");
            foreach (var pool in pools)
                DrawObjectPool(pool);
        }

        private static void DrawObjectPool(BaseObjectPool pool)
        {
            using var section = Section($"Object Pool: {pool.PoolName}");
            DrawItem("Type", $"{pool.ObjectType.FullName}");
            DrawItem("Used _count", $"{pool.UsedCount}");
            DrawItem("Idle _count", $"{pool.IdleCount}");
            // Both usings end with the method, the row before the section around it.
            using var row = Gui.Row();
            foreach (var (title, width) in Columns)
                Gui.Label(title, width: width);
        }
    }
}
