using SkiaSharp;
using Tolvan.Content.Catalogue;
using Tolvan.Content.Sounds;
using Tolvan.Engine;

namespace Tolvan.Content.Building;

/// <summary>The commands that make bundles and look into them. Each returns the exit code.</summary>
public static class BuildCommands
{
    /// <param name="catalogueFile">The source file that names all assets.</param>
    public static int Build(string contentFolder, string outputFolder, string catalogueFile)
    {
        using var turn = BuildLock.Wait(outputFolder);
        var report = new Report();
        var bundles = new Builder(contentFolder, outputFolder, report).Build();
        foreach (var error in report.Errors)
            Console.WriteLine(error);
        if (report.HasErrors)
            return 1;
        CatalogueWriter.Write(catalogueFile, bundles);
        return 0;
    }

    /// <summary>Writes the pages of a bundle as PNG files, to look at them.</summary>
    public static int SavePages(string bundleFile, string targetFolder)
    {
        Host.Start(new HostSetup());
        if (Host.Bundles.Load(bundleFile) is not { } bundle)
        {
            Console.Error.WriteLine($"{bundleFile} is no bundle.");
            return 1;
        }
        Directory.CreateDirectory(targetFolder);
        foreach (var page in bundle.Pages)
        {
            var info = new SKImageInfo(page.Width, page.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
            using var image = SKImage.FromPixelCopy(info, page.ReadPixels());
            using var file = File.Create(Path.Combine(targetFolder, page.Name.Replace('/', '-') + ".png"));
            image.Encode(SKEncodedImageFormat.Png, 100).SaveTo(file);
        }
        return 0;
    }

    /// <summary>Writes the sounds of the bank bundle as WAV files, to listen to them.</summary>
    public static int SaveSounds(string bundleFile, string targetFolder)
    {
        Host.Start(new HostSetup());
        if (Host.Bundles.Load(bundleFile) is not { } bundle)
        {
            Console.Error.WriteLine($"{bundleFile} is no bundle.");
            return 1;
        }
        Directory.CreateDirectory(targetFolder);
        foreach (var sound in bundle.All<RawData>().SelectMany(bank => SoundBank.Read(bank.Bytes).Events))
            for (var i = 0; i < sound.Samples.Count; i++)
                WaveFile.Write(Path.Combine(targetFolder, $"{Path.GetFileName(sound.Path)}-{i + 1}.wav"), sound.Samples[i]);
        return 0;
    }
}
