/*
 * Counts how often each window was opened and closed, and saves both. The public methods pick a
 * dictionary, and two private helpers check the type and build the key, so reading and counting
 * agree on both.
 */
using OrvoFramework.Core.Archive;
using OrvoFramework.Extend;
using OrvoFramework.Game;

namespace OrvoGame.Data.Behavior;

/// <summary>Windows are counted by class name, so renaming one forgets its count.</summary>
public sealed class UiData : IArchiveInfo
{
    public Dictionary<string, int> UiOpenTimeDic { get; set; } = [];
    public Dictionary<string, int> UiCloseTimeDic { get; set; } = [];

    public int GetUiOpenTime(Type type) => Get(UiOpenTimeDic, type);

    public void IncrementUiOpenTime(Type type, int value) => Increment(UiOpenTimeDic, type, value);

    public void IncrementUiCloseTime(Type type, int value) => Increment(UiCloseTimeDic, type, value);

    public void Encode(ArchiveEncoder encoder)
    {
        encoder.WriteDictionary("UiOpenTimeDic", UiOpenTimeDic, isMinor: true);
        encoder.WriteDictionary("UiCloseTimeDic", UiCloseTimeDic, isMinor: true);
    }

    public void Decode(ArchiveDecoder decoder)
    {
        // Falls back to the dictionary already here, which is empty in a new object.
        UiOpenTimeDic = decoder.ReadDictionary("UiOpenTimeDic", UiOpenTimeDic);
        UiCloseTimeDic = decoder.ReadDictionary("UiCloseTimeDic", UiCloseTimeDic);
    }

    /// <summary>
    /// IsSubclassOf is strict, so BaseUI itself gives 0 just like a type that is no window, and so
    /// does a window never counted.
    /// </summary>
    private static int Get(Dictionary<string, int> counts, Type type) =>
        type.IsSubclassOf(typeof(BaseUI)) ? counts.GetValueOrDefault(type.GetSimpleName()) : 0;

    private static void Increment(Dictionary<string, int> counts, Type type, int value)
    {
        // Types that don't derive from BaseUI are ignored silently; no entry is made for them.
        if (type.IsSubclassOf(typeof(BaseUI)))
            counts.Increment(type.GetSimpleName(), value);
    }
}
