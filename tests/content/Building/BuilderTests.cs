/*
 * Checks what Builder leaves in its output folder as the content changes between builds, and how
 * CatalogueName turns paths and assets into names for code. A build test writes content through
 * the fixture, calls Build, and compares the files and write times that Times finds. The test
 * framework makes a new object for each test, so each has its own folder, and within a test the
 * builds share that folder on disk but not the Builder.
 */
using Tolvan.Content.Building;
using Tolvan.Content.Catalogue;
using Tolvan.Engine;

namespace Tolvan.Content.Tests;

public sealed class BuilderTests : IDisposable
{
    private const string Picture =
        """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 9 9"><path d="M0 0H9V9z"/></svg>""";

    /// <summary>
    /// Yields three bundles, atlas/main, atlas/icon/icon and material, to which the build adds the
    /// manifest.
    /// </summary>
    private readonly ContentFixture _content = new ContentFixture()
        .With("atlas/main/coin.svg", Picture)
        .With("atlas/icon/icon/star.svg", Picture)
        .With("material/materials.txt", "sprite-gray gray", "ui-mask flat");

    private string Output => Path.Combine(_content.Folder, "built");

    public void Dispose() => _content.Dispose();

    [Fact]
    public void OnlyWhatChangedIsBuiltAgain()
    {
        Build();
        var before = Times();
        Assert.Equal(["atlas/icon/icon", "atlas/main", "manifest", "material"], before.Keys);

        // With nothing changed, equal times show that no file was written again, the manifest
        // included.
        Build();
        Assert.Equal(before, Times());

        _content.With("atlas/main/gem.svg", Picture);
        Build();
        var after = Times();
        // The untouched bundles must keep their times. A name that is new in `after` would fail
        // the lookup in `before`, so an extra bundle can't slip through.
        Assert.Equal(["atlas/main", "manifest"], after.Keys.Where(name => after[name] != before[name]));
    }

    [Fact]
    public void AFolderThatIsGoneTakesItsBundleAlong()
    {
        Build();
        Directory.Delete(Path.Combine(_content.Folder, "atlas/icon"), recursive: true);
        Build();
        Assert.Equal(["atlas/main", "manifest", "material"], Times().Keys);
        Host.Start(new HostSetup());
        // It isn't enough that the file is gone: the manifest must have dropped the bundle too. It
        // lists the other bundles, not itself.
        Assert.Equal(
            ["atlas/main", "material"],
            Host.Bundles.Load(Path.Combine(Output, Manifest.FileName))!.Find<Manifest>("manifest")!.Bundles);
    }

    [Fact]
    public void AFolderMayMoveBelowItsOldPlace()
    {
        // The old bundle is a file called atlas/main, and the new one needs a folder of that name
        // in the output. The second build succeeds only if the old file makes way first.
        Build();
        File.Delete(Path.Combine(_content.Folder, "atlas/main/coin.svg"));
        _content.With("atlas/main/coins/coin.svg", Picture);
        Build();
        Assert.Equal(["atlas/icon/icon", "atlas/main/coins", "manifest", "material"], Times().Keys);
    }

    [Fact]
    public void AnAtlasWithAListIsOneBundleWhateverFoldersItHas()
    {
        // The list in atlas/main draws the folders below it into its bundle; without it, icons
        // would be expected as a bundle of its own, as coins is above.
        _content.With("atlas/main/pictures.txt", "scale 1").With("atlas/main/icons/gem.svg", Picture);
        Build();
        Assert.Equal(["atlas/icon/icon", "atlas/main", "manifest", "material"], Times().Keys);
    }

    [Fact]
    public void AFileBetweenBundlesIsNamedAndHarmsNoneOfThem()
    {
        Build();
        // The picture lies in atlas/icon, above the folder that makes the bundle. It must give one
        // error, and the bundle built before must still be there.
        _content.With("atlas/icon/stray.svg", Picture);
        Assert.StartsWith("content/atlas/icon/stray.svg: ", Assert.Single(Build(isGood: false).Errors));
        Assert.Contains("atlas/icon/icon", Times().Keys);
    }

    [Fact]
    public void AFaultFailsEveryBuildUntilItIsMended()
    {
        Build();
        _content.With("material/materials.txt", "sprite-gray grey");
        // Twice, because a failed build that was remembered as done would let the second pass in
        // silence. The last good material bundle stays meanwhile.
        for (var i = 0; i < 2; i++)
            Assert.StartsWith("content/material/materials.txt:1: ", Assert.Single(Build(isGood: false).Errors));
        Assert.Contains("material", Times().Keys);
        _content.With("material/materials.txt", "sprite-gray gray");
        Build();
    }

    /// <summary>
    /// A slash or an underscore starts a new capital; words that are merely run together stay one.
    /// </summary>
    [Theory]
    [InlineData("data/cfg", "DataCfg")]
    [InlineData("ui/iap/iap", "UiIap")]
    [InlineData("sfx/eff_daily_reward", "SfxEffDailyReward")]
    [InlineData("ui/level/levelsceneitems", "UiLevelLevelsceneitems")]
    public void BundlesHaveClassNames(string path, string name) => Assert.Equal(name, CatalogueName.OfBundle(path));

    /// <summary>
    /// An underscore before a digit becomes a U, or else ground1 and ground_1 would share a name. A
    /// blank is dropped without raising the letter after it.
    /// </summary>
    [Theory]
    [InlineData("font_15_mask", "FontU15Mask")]
    [InlineData("Master Bank.strings.bank", "MasterBankStringsBank")]
    [InlineData("map00006.ob", "Map00006Ob")]
    [InlineData("eff_common_booty open", "EffCommonBootyopen")]
    [InlineData("eff_mission_ground1", "EffMissionGround1")]
    [InlineData("eff_mission_ground_1", "EffMissionGroundU1")]
    [InlineData("orvo-sprite-hsv", "OrvoSpriteHsv")]
    public void AssetsHaveFieldNames(string asset, string name) => Assert.Equal(name, CatalogueName.OfAsset(asset));

    /// <summary>
    /// Checks the outcome itself, so a bare Build() in a test also claims that there were no
    /// errors.
    /// </summary>
    private Report Build(bool isGood = true)
    {
        var report = new Report();
        Directory.CreateDirectory(Output);
        new Builder(_content.Folder, Output, report).Build();
        Assert.Equal(isGood, !report.HasErrors);
        return report;
    }

    /// <summary>
    /// Leaves out files whose names begin with a dot. The keys are in ordinal order, and the lists
    /// that tests expect must be too.
    /// </summary>
    private SortedDictionary<string, DateTime> Times() => new(
        Directory.GetFiles(Output, "*", SearchOption.AllDirectories)
            .Where(path => !Path.GetFileName(path).StartsWith('.'))
            .ToDictionary(path => Path.GetRelativePath(Output, path), File.GetLastWriteTimeUtc),
        StringComparer.Ordinal);
}
