/*
 * Checks that a map made for one test group is loaded for that group, and that a group without its
 * own map gets the common one.
 */
using OrvoFramework.Game;
using OrvoGame.ABTest;
using OrvoGame.Helper;

namespace OrvoGame.Tests.Sdk;

public sealed class VariantMapTests
{
    private readonly string _data = Folders.Temporary().Persistent;

    [Fact]
    public void AGroupsOwnMapComesBeforeEverybodys()
    {
        // Map 101 exists twice, told apart by its single byte: 1 for group a, 2 for everybody.
        // Group b has no bundle of its own, so it must read 2.
        var (own, everybodys) = (WorldHelper.GetABTestMapUri("maps", "a", 101), WorldHelper.GetNormalMapUri(101));
        Write(own.AssetPath, new RawData(own.AssetName, [1]));
        Write(everybodys.AssetPath, new RawData(everybodys.AssetName, [2]));
        var needs = new Dictionary<string, string[]> { [own.AssetPath] = [], [everybodys.AssetPath] = [] };
        Write(Manifest.FileName, new Manifest(Manifest.FileName, needs));
        Host.Start(new HostSetup { Folders = new Folders(_data, _data) });
        AssetManager.Startup();

        Assert.Equal([1], DataABTestManager.LoadMap("maps", "a", 101));
        Assert.Equal([2], DataABTestManager.LoadMap("maps", "b", 101));
    }

    private void Write(string path, Asset asset)
    {
        var bundle = new BundleWriter(path);
        bundle.Add(asset);
        bundle.Write(Path.Combine(_data, path));
    }
}
