using System.Runtime.CompilerServices;

namespace Tolvan.Engine;

/// <summary>For the developers' memory pages.</summary>
/// <param name="Bytes">The object itself, with the picture, file or sound that it keeps.</param>
public readonly record struct LiveObject(object Object, string Name, long Bytes)
{
    private static readonly Dictionary<Type, long> OwnSizes = [];

    /// <summary>Everything in the scene, in the loaded bundles and in the sound banks.</summary>
    public static IEnumerable<LiveObject> All =>
        Below(Host.Scene.Root).Concat(Host.Bundles.Loaded.SelectMany(In)).Concat(Host.Sound.Events.Select(Of));

    private static IEnumerable<LiveObject> Below(SceneObject parent)
    {
        for (var i = 0; i < parent.ChildCount; i++)
        {
            var child = parent.Child(i);
            yield return Of(child, child.Name);
            foreach (var component in child.Components)
                yield return Of(component, child.Name);
            foreach (var deeper in Below(child))
                yield return deeper;
        }
    }

    private static IEnumerable<LiveObject> In(Bundle bundle) =>
        bundle.Assets.Select(asset => Of(asset, asset.Name, asset is RawData data ? data.BytesInMemory : 0))
            .Concat(bundle.Pages.Select(page => Of(page, page.Name, page.DeviceBytes)));

    private static LiveObject Of(SoundEvent sound)
    {
        var kept = sound.Samples.Sum(sample => 2L * (sample.Pcm?.Length ?? 0));
        var playing = Host.Sound.Sounding.Where(one => one.Event == sound).Sum(one => one.BytesInMemory);
        return Of(sound, sound.Path, kept + playing);
    }

    private static LiveObject Of(object item, string name, long kept = 0) =>
        new(item, name, SizeOf(item.GetType()) + kept);

    /// <summary>Weighs an empty one; the first of them also pays for preparing the type.</summary>
    private static long SizeOf(Type type)
    {
        if (OwnSizes.TryGetValue(type, out var size))
            return size;
        RuntimeHelpers.GetUninitializedObject(type);
        var before = GC.GetAllocatedBytesForCurrentThread();
        RuntimeHelpers.GetUninitializedObject(type);
        size = GC.GetAllocatedBytesForCurrentThread() - before;
        return OwnSizes[type] = size;
    }
}
