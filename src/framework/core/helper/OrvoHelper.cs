/*
 * Sorts a list in place by priority; List.Sort isn't stable, so equal priorities may swap.
 */
using OrvoFramework.Interface;

namespace OrvoFramework.Helper;

public static class OrvoHelper
{
    /// <summary>Highest first.</summary>
    public static void SortPriority<T>(List<T> list)
        where T : IPriority => list.Sort(static (a, b) => b.Priority.CompareTo(a.Priority));
}
