/*
 * Writes bundles into a temporary folder and loads them through the host, to show that assets
 * survive the round trip and that damaged files are refused. Write fills a BundleWriter and
 * returns the path that the loading calls take. A bundle stays loaded until it is unloaded, and
 * asking for the same path meanwhile gives the same one, so tests that want the file read again
 * must unload first.
 */
using System.IO.Compression;
using System.Numerics;

namespace Tolvan.Engine.Tests;

public sealed class BundleTests : EngineTest, IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("tolvan-bundles-").FullName;

    public void Dispose()
    {
        // Bundles go before the folder, as their large data may still be read from the files
        // there.
        Host.Bundles.UnloadAll();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void EveryKindOfAssetComesBackAsItWasWritten()
    {
        var pixels = new byte[70 * 300 * 4];
        // A fixed seed gives the same bytes in each run.
        new Random(1).NextBytes(pixels);
        var page = new TexturePage("page", 70, 300, () => pixels) { Levels = 3 };
        var sprite = new Sprite("Ui-Panel", page)
        {
            Size = new Vector2(160, 120),
            Anchor = new Vector2(80, 20),
            Content = new Rect(1, 2, 150, 100),
            Uv = new Rect(0, .5f, .25f, .125f),
            Slices = new Slices(1, 2, 3, 4),
        };
        var letters = new Dictionary<char, Glyph>
        {
            ['A'] = new(page, 12, new Rect(1, -2, 9, 11), new Rect(0, 0, .1f, .2f)),
        };
        var outline = new Dictionary<char, Glyph>
        {
            ['A'] = new(page, 12, new Rect(-3, -6, 17, 19), new Rect(.5f, 0, .1f, .2f)),
        };
        // Both cuts share the glyphs and the kerning, which is given as a part of the size. The
        // outline is listed before the face and so becomes layer 0.
        FontCut Cut(float size) => new(size, 20, 5, 30,
            [
                new FontLayer(outline) { Color = Color.Black, Offset = new Vector2(0, -4) },
                new FontLayer(letters) { IsFace = true },
            ],
            new Dictionary<(char, char), float> { [('A', 'V')] = -.25f });
        var file = Write("atlas/main", writer =>
        {
            writer.Add(sprite);
            writer.Add(new Font("font3", [Cut(24), Cut(48)]) { Alias = "title" });
            writer.Add(new Material("sprite-gray", Shading.Gray));
            writer.Add(new RawData("lang.ob", [1, 2, 3]));
            writer.AddTemplate("ShopUI", "<object name=\"ShopUI\"><object name=\"Title\"/></object>");
            writer.Add(new Manifest(
                "manifest", new Dictionary<string, string[]> { ["ui/shop"] = ["font", "atlas/main"], ["font"] = [] }));
        });

        var bundle = Host.Bundles.Load(file)!;

        Assert.Equal("atlas/main", bundle.Name);
        var panel = Assert.Single(bundle.All<Sprite>());
        Assert.Equal(
            (sprite.Name, sprite.Size, sprite.Anchor, sprite.Content, sprite.Uv, sprite.Slices),
            (panel.Name, panel.Size, panel.Anchor, panel.Content, panel.Uv, panel.Slices));
        Assert.Equal((70, 300, 3), (panel.Page.Width, panel.Page.Height, panel.Page.Levels));
        Assert.Equal(pixels, panel.Page.ReadPixels());
        var font = bundle.Find<Font>("title")!;
        Assert.Equal("font3", font.Name);
        // No cut has size 28, and the larger one is taken though 24 is nearer. Its kerning is
        // -0.25 × 48 = -12, and the pair the other way round has none.
        var cut = font.CutFor(28);
        Assert.Equal((48, -12, 0), (cut.Size, cut.Kerning('A', 'V'), cut.Kerning('V', 'A')));
        // Sprite and glyphs were written with one page and must share one after loading, so the
        // expected glyph differs from the written one in its page alone.
        Assert.Equal(letters['A'] with { Page = panel.Page }, cut.Find('A'));
        Assert.Equal(outline['A'] with { Page = panel.Page }, cut.Layers[0].Find('A'));
        Assert.Equal(
            (Color.Black, new Vector2(0, -4), false),
            (cut.Layers[0].Color, cut.Layers[0].Offset, cut.Layers[0].IsFace));
        Assert.Equal(Shading.Gray, bundle.Find<Material>("SPRITE-GRAY")!.Shading);
        Assert.Equal([1, 2, 3], bundle.Find<RawData>("lang.ob")!.Bytes);
        // Names are found in any case, and a font by its alias too.
        Assert.Equal("ShopUI(Clone)", bundle.Find<Template>("shopui")!.Create().Name);
        Assert.Equal(["font", "atlas/main"], bundle.Find<Manifest>("manifest")!.DependenciesOf("ui/shop"));
        Assert.Same(panel, Host.Assets.Find("ATLAS/main", "ui-panel", typeof(Sprite)));
        var live = LiveObject.All.ToList();
        // The sprite's size leaves out its page, whose pixels alone are 84,000 bytes.
        Assert.Contains(live, item => item.Object == panel && item is { Name: "Ui-Panel", Bytes: > 0 and < 200 });
        // The three bytes of data show as the remainder over a multiple of eight.
        Assert.Equal(3, live.Single(item => item.Name == "lang.ob").Bytes % 8);
        // The title exists because the template was created above; it is a child of the clone.
        Assert.Contains(live, item => item is { Name: "Title", Object: SceneObject });
    }

    [Theory]
    [InlineData(7, true)]
    [InlineData(6, false)]
    public void OnlyAPageThatIsAllWhiteIsKeptAsAMask(byte lastBlue, bool isMask)
    {
        // In a mask the four channels of each pixel are equal, so one number can stand for them. A
        // single blue of 6 beside sevens breaks this, and the page must then be kept exactly. The
        // pixels come back unchanged either way.
        byte[] pixels = [255, 255, 255, 255, 0, 0, 0, 0, 7, 7, lastBlue, 7];
        var file = Write("font", writer => writer.Add(new Sprite("a", new TexturePage("page", 3, 1, () => pixels))));

        var page = Host.Bundles.Load(file)!.Pages[0];

        Assert.Equal(isMask ? PageFormat.Mask : PageFormat.Exact, page.Format);
        Assert.Equal(pixels, page.ReadPixels());
    }

    [Fact]
    public void LargeDataStaysInTheFileAndCanBeReadAfterItsBundleIsGone()
    {
        // Random bytes cannot be packed much smaller, so the data stays large in the file as well.
        var (first, second) = (new byte[1_000_000], new byte[1_200_000]);
        new Random(1).NextBytes(first);
        new Random(2).NextBytes(second);
        var bundle = Host.Bundles.Load(Write("bank", writer =>
        {
            writer.Add(new RawData("first", first));
            writer.Add(new Sprite("a", new TexturePage("page", 4, 4, () => new byte[64])));
            writer.Add(new RawData("second", second));
        }))!;
        var data = bundle.All<RawData>().ToArray();

        bundle.Unload();

        // Nothing is held in memory, yet the data can be read after the unloading, whole or in
        // part.
        Assert.Equal([0, 0], data.Select(item => item.BytesInMemory));
        Assert.Equal(first, data[0].Bytes);
        // The opened part ends after its three bytes, so asking for ten gives three.
        Assert.Equal(second[5000..5003], new BinaryReader(data[1].Open(5000, 3)).ReadBytes(10));
    }

    [Fact]
    public void ALoadAtOnceFinishesARequestUnderWay()
    {
        var file = Write("data/cfg", writer => writer.Add(new RawData("lang.ob", [1])));
        var request = Host.Bundles.Request(file);
        Assert.False(request.IsOver);

        // Loading does not wait for a frame: it completes the pending request, and both then hold
        // the same bundle. A request for a bundle already loaded has it at once.
        var bundle = Host.Bundles.Load(file);

        Assert.True(request.IsOver);
        Assert.NotNull(bundle);
        Assert.Same(bundle, request.Bundle);
        Assert.Same(bundle, Host.Bundles.Request(file).Bundle);
    }

    [Fact]
    public void ARequestIsOverInTheNextFrame()
    {
        var file = Write("data/cfg", writer => writer.Add(new RawData("lang.ob", [1])));
        var request = Host.Bundles.Request(file);
        // A second request for the same file joins the first instead of beginning another.
        Assert.Same(request, Host.Bundles.Request(file));
        Assert.False(request.IsOver);
        Step();
        Assert.True(request.IsOver);
        Assert.Equal("data/cfg", request.Bundle?.Name);
    }

    [Fact]
    public void WhatABundleGivesUpCountsAsDestroyed()
    {
        var page = new TexturePage("page", 4, 4, () => new byte[64]);
        var file = Write("atlas/main", writer => writer.Add(new Sprite("a", page)));
        var bundle = Host.Bundles.Load(file)!;
        var sprite = bundle.Find<Sprite>("a")!;
        Assert.True(sprite.Exists() && sprite.Page.Exists());

        bundle.Unload();
        // The variables still hold the objects; Exists tells that their bundle has given them up.
        Assert.False(sprite.Exists() || sprite.Page.Exists());
        Assert.Null(Host.Assets.Find("atlas/main", "a", typeof(Sprite)));
        // The file can be loaded again, but as a new bundle.
        Assert.NotSame(bundle, Host.Bundles.Load(file));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(5)]
    [InlineData(60)]
    public void ABrokenFileGivesNoBundleAndSaysWhy(int length)
    {
        var file = Write("data/cfg", writer => writer.Add(new RawData("lang.ob", new byte[5000])));
        // Zeros pack so well that the whole file may be shorter than 60 bytes. The limit of one
        // less than its length makes sure that something is missing in each case.
        File.WriteAllBytes(file, File.ReadAllBytes(file)[..Math.Min(length, (int)new FileInfo(file).Length - 1)]);
        var lines = new List<string>();
        void Note(string message, string trace, LogKind kind) => lines.Add(message);
        Log.Subscribe(Note);
        try
        {
            Assert.Null(Host.Bundles.Load(file));
            Assert.Null(Host.Bundles.Load(Path.Combine(_folder, "missing")));
            // The listener is still there for this frame, so a line told late would be counted
            // too.
            Step();
        }
        finally
        {
            Log.Unsubscribe(Note);
        }
        // One line for two failed loads: the cut file is reported with its path, while a missing
        // file gives null in silence.
        Assert.StartsWith(file, Assert.Single(lines));
    }

    [Fact]
    public void OneWrongBitGivesAnErrorAndNeverOtherData()
    {
        var data = Enumerable.Range(0, 300).Select(static i => (byte)(i * i / 7)).ToArray();
        var file = Write("data/map", writer => writer.Add(new RawData("map00006.ob", data)));
        var whole = File.ReadAllBytes(file);
        // Each bit of the file is turned in a fresh copy. Bit 13, for example, is in byte 1 with
        // the mask 32. The load must either fail or give the data unchanged under its old name.
        for (var bit = 0; bit < 8 * whole.Length; bit++)
        {
            var damaged = (byte[])whole.Clone();
            damaged[bit / 8] ^= (byte)(1 << bit % 8);
            File.WriteAllBytes(file, damaged);
            if (Host.Bundles.Load(file) is not { } bundle)
                continue;
            Assert.Equal(data, bundle.Find<RawData>("map00006.ob")?.Bytes);
            // Without this the next load would return the bundle in memory and not look at the
            // damaged file.
            bundle.Unload();
        }
    }

    [Fact]
    public void APageThatCannotBeReadCountsAsPaintedAndIsToldOfOnce()
    {
        // A page of 64 by 64 needs 16,384 bytes and its stream has 100. Both questions are
        // answered with yes, but only the first may report the failure.
        var page = new TexturePage("page", 64, 64, static () => new MemoryStream(new byte[100]));
        var sprite = new Sprite("mill", page) { Content = new Rect(0, 0, 64, 64), Uv = new Rect(0, 0, 1, 1) };
        var errors = 0;
        void Count(string message, Exception? exception) => errors++;
        Log.Failed += Count;

        Assert.True(sprite.IsPainted(new Vector2(0.1f, 0.1f)) && sprite.IsPainted(new Vector2(0.5f, 0.5f)));

        Log.Failed -= Count;
        Assert.Equal(1, errors);
    }

    [Fact]
    public void ADamagedCountTakesNoMemory()
    {
        var head = new MemoryStream();
        // The packer must be closed before the bytes are taken, as GZip writes its last part then.
        // The stream's array can still be read after closing.
        using (var packed = new BinaryWriter(new GZipStream(head, CompressionMode.Compress)))
        {
            packed.Write("data/cfg");
            // Announces a hundred million entries with none behind them. Room made for them in
            // advance would pass the limit below even at one byte each.
            packed.Write(100_000_000);
        }
        var file = Path.Combine(_folder, "cfg");
        int[] start = [BundleFormat.Mark, head.ToArray().Length, 13];
        File.WriteAllBytes(file, [.. start.SelectMany(BitConverter.GetBytes), .. head.ToArray()]);

        // Counts what all threads allocate, so work done off this thread is included.
        var before = GC.GetTotalAllocatedBytes();
        Assert.Null(Host.Bundles.Load(file));
        Assert.InRange(GC.GetTotalAllocatedBytes() - before, 0, 50_000_000);
    }

    [Fact]
    public void BuiltInTextsAreFoundByTheirPath()
    {
        // The bundle has to be in the folder before the host starts with it.
        Write(BuiltInTexts.Bundle, writer => writer.Add(new RawData("config/defaults", "{}"u8.ToArray())));
        Host.Start(new HostSetup { Folders = new Folders(_folder, _folder) });
        Assert.Equal("{}", BuiltInTexts.Read("Config/defaults"));
        Assert.Null(BuiltInTexts.Read("config/missing"));
    }

    private string Write(string name, Action<BundleWriter> fill)
    {
        var writer = new BundleWriter(name);
        fill(writer);
        // Names such as "atlas/main" lead into a subfolder that is not made here, so the writer
        // has to make it.
        var file = Path.Combine(_folder, name);
        writer.Write(file);
        return file;
    }
}
