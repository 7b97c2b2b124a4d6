namespace OrvoGame.Data.Behavior;

public static class CounterExtension
{
    /// <summary>A key that isn't there counts from 0.</summary>
    public static void Increment<K>(this Dictionary<K, int> counts, K key, int value)
        where K : notnull => counts[key] = counts.GetValueOrDefault(key) + value;
}
