/*
 * Walks the settings in Configure by reflection and checks that the assets they name can be found
 * in the bundles of the data folder. Named yields the addresses of a group and, recursively, of
 * its nested types, while Uris unpacks whatever a field holds. The tests then look these addresses
 * up among the events of the sound banks or through Exists.
 */
using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;
using OrvoFramework.Game;

namespace OrvoGame.Tests;

/// <summary>What the fixed settings ask for by name is there.</summary>
public sealed class NamedAssetTests : GameTest
{
    [Fact]
    public void EverySoundHasItsEvent()
    {
        var banks = Host.Bundles.Load(Path.Combine(Folders.FindData(), "bank"))!.All<RawData>();
        var known = banks.SelectMany(bank => SoundBank.Read(bank).Events).Select(sound => sound.Path).ToHashSet();
        // An address with an empty AssetPath names no sound and is skipped.
        var missing = Named(typeof(Configure.Audio))
            .Where(uri => uri.AssetPath.Length > 0 && !known.Contains($"event:/{uri.AssetPath}/{uri.AssetName}"));
        Assert.Empty(missing.Select(uri => uri.ToString()));
    }

    [Theory]
    [InlineData("atlas/", typeof(Sprite))]
    [InlineData("sfx/", typeof(Template))]
    [InlineData("map/", typeof(Template))]
    public void EveryPictureAndTemplateIsInItsBundle(string folder, Type kind)
    {
        var named = Named(typeof(Configure)).Where(uri => uri.AssetPath.StartsWith(folder)).ToList();
        // Without this, a prefix that matches nothing would let the next check pass on an empty
        // list.
        Assert.NotEmpty(named);
        Assert.Empty(named.Where(uri => !Exists(uri, kind)).Select(uri => uri.ToString()));
    }

    private static bool Exists(AssetUri uri, Type kind) =>
        Host.Bundles.Load(Path.Combine(Folders.FindData(), uri.AssetPath))?.Find(uri.AssetName, kind) is not null;

    private static IEnumerable<AssetUri> Named(Type group)
    {
        // Constants are left out, and with them the members of nested enums, which GetNestedTypes
        // also returns.
        foreach (var field in group.GetFields(BindingFlags.Public | BindingFlags.Static)
                .Where(field => !field.IsLiteral))
            foreach (var uri in Uris(field.GetValue(null)))
                yield return uri;
        foreach (var uri in group.GetNestedTypes().SelectMany(Named))
            yield return uri;
    }

    /// <summary>
    /// The order of the arms matters: a dictionary is also an IEnumerable, but walked as one it
    /// would give key-value pairs, which fall to the last arm and lose their values.
    /// </summary>
    private static IEnumerable<AssetUri> Uris(object? value) => value switch
    {
        AssetUri uri => [uri],
        ITuple pair => Enumerable.Range(0, pair.Length).SelectMany(i => Uris(pair[i])),
        IDictionary table => table.Values.Cast<object>().SelectMany(Uris),
        string => [],
        IEnumerable list => list.Cast<object>().SelectMany(Uris),
        _ => [],
    };
}
