using Tolvan.Content.Building;
using Tolvan.Content.Catalogue;
using Tolvan.Engine;

namespace Tolvan.Content.Tests;

public sealed class BuilderTests : IDisposable
{
    private const string Picture =
        """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 9 9"><path d="M0 0H9V9z"/></svg>""";

    private readonly ContentFixture _content = new ContentFixture()
        .With("atlas/main/coin.svg", Picture)
        .With("atlas/icon/icon/star.svg", Picture)
        .With("material/materials.txt", "sprite-gray gray", "ui-mask flat");

    private string Output => Path.Combine(_content.Folder, "built");

    public void Dispose() => _content.Dispose();

    [Fact]
    public void Only_what_changed_is_built_again()
    {
        Build();
        var before = Times();
        Assert.Equal(["atlas/icon/icon", "atlas/main", "manifest", "material"], before.Keys);

        Build();
        Assert.Equal(before, Times());

        _content.With("atlas/main/gem.svg", Picture);
        Build();
        var after = Times();
        Assert.Equal(["atlas/main", "manifest"], after.Keys.Where(name => after[name] != before[name]));
    }

    [Fact]
    public void A_folder_that_is_gone_takes_its_bundle_along()
    {
        Build();
        Directory.Delete(Path.Combine(_content.Folder, "atlas/icon"), recursive: true);
        Build();
        Assert.Equal(["atlas/main", "manifest", "material"], Times().Keys);
        Host.Start(new HostSetup());
        Assert.Equal(
            ["atlas/main", "material"],
            Host.Bundles.Load(Path.Combine(Output, Manifest.FileName))!.Find<Manifest>("manifest")!.Bundles);
    }

    [Fact]
    public void A_folder_may_move_below_its_old_place()
    {
        Build();
        File.Delete(Path.Combine(_content.Folder, "atlas/main/coin.svg"));
        _content.With("atlas/main/coins/coin.svg", Picture);
        Build();
        Assert.Equal(["atlas/icon/icon", "atlas/main/coins", "manifest", "material"], Times().Keys);
    }

    [Fact]
    public void An_atlas_with_a_list_is_one_bundle_whatever_folders_it_has()
    {
        _content.With("atlas/main/pictures.txt", "scale 1").With("atlas/main/icons/gem.svg", Picture);
        Build();
        Assert.Equal(["atlas/icon/icon", "atlas/main", "manifest", "material"], Times().Keys);
    }

    [Fact]
    public void A_file_between_bundles_is_named_and_harms_none_of_them()
    {
        Build();
        _content.With("atlas/icon/stray.svg", Picture);
        Assert.StartsWith("content/atlas/icon/stray.svg: ", Assert.Single(Build(isGood: false).Errors));
        Assert.Contains("atlas/icon/icon", Times().Keys);
    }

    [Fact]
    public void A_fault_fails_every_build_until_it_is_mended()
    {
        Build();
        _content.With("material/materials.txt", "sprite-gray grey");
        for (var i = 0; i < 2; i++)
            Assert.StartsWith("content/material/materials.txt:1: ", Assert.Single(Build(isGood: false).Errors));
        Assert.Contains("material", Times().Keys);
        _content.With("material/materials.txt", "sprite-gray gray");
        Build();
    }

    [Theory]
    [InlineData("data/cfg", "DataCfg")]
    [InlineData("ui/iap/iap", "UiIap")]
    [InlineData("sfx/eff_daily_reward", "SfxEffDailyReward")]
    [InlineData("ui/level/levelsceneitems", "UiLevelLevelsceneitems")]
    public void Bundles_have_class_names(string path, string name) => Assert.Equal(name, CatalogueName.OfBundle(path));

    [Theory]
    [InlineData("font_15_mask", "FontU15Mask")]
    [InlineData("Master Bank.strings.bank", "MasterBankStringsBank")]
    [InlineData("map00006.ob", "Map00006Ob")]
    [InlineData("eff_common_booty open", "EffCommonBootyopen")]
    [InlineData("eff_mission_ground1", "EffMissionGround1")]
    [InlineData("eff_mission_ground_1", "EffMissionGroundU1")]
    [InlineData("orvo-sprite-hsv", "OrvoSpriteHsv")]
    public void Assets_have_field_names(string asset, string name) => Assert.Equal(name, CatalogueName.OfAsset(asset));

    private Report Build(bool isGood = true)
    {
        var report = new Report();
        Directory.CreateDirectory(Output);
        new Builder(_content.Folder, Output, report).Build();
        Assert.Equal(isGood, !report.HasErrors);
        return report;
    }

    private SortedDictionary<string, DateTime> Times() => new(
        Directory.GetFiles(Output, "*", SearchOption.AllDirectories)
            .Where(path => !Path.GetFileName(path).StartsWith('.'))
            .ToDictionary(path => Path.GetRelativePath(Output, path), File.GetLastWriteTimeUtc),
        StringComparer.Ordinal);
}
