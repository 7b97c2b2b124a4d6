/*
 * Folds values into one hash from left to right, so their order counts.
 */
namespace OrvoFramework.Helper;

public static class HashHelper
{
    public static int Combine(int value1, int value2, params ReadOnlySpan<int> others)
    {
        var hash = Mix(value1, value2);
        foreach (var value in others)
            hash = Mix(hash, value);
        return hash;
    }

    public static int Array<T>(T[]? items)
    {
        if (items is not { Length: > 0 })
            return 0;
        var hash = items[0]?.GetHashCode() ?? 0;
        // A null item behind the first counts as its index, so its place still matters.
        for (var i = 1; i < items.Length; i++)
            hash = Mix(hash, items[i]?.GetHashCode() ?? i);
        return hash;
    }

    /// <summary>
    /// The sum is taken before the exclusive or, and overflow wraps: Mix(1, 2) is (32 + 1) ^ 2 =
    /// 35.
    /// </summary>
    private static int Mix(int hash, int value) => unchecked((int)uint.RotateLeft((uint)hash, 5) + hash ^ value);
}
