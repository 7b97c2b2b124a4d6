using SkiaSharp;
using Tolvan.Content.Sounds;
using Tolvan.Engine;

namespace Tolvan.Content;

/// <summary>Takes bundles apart into files that people can look at and listen to.</summary>
public static class Preview
{
    /// <summary>Writes the pages of a bundle like "atlas/main" as PNG files.</summary>
    public static int SavePages(string bundleName, string targetFolder)
    {
        if (Load(bundleName, targetFolder) is not { } bundle)
            return 1;
        foreach (var page in bundle.Pages)
        {
            var info = new SKImageInfo(page.Width, page.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
            using var image = SKImage.FromPixelCopy(info, page.ReadPixels());
            using var file = File.Create(Path.Combine(targetFolder, page.Name.Replace('/', '-') + ".png"));
            image.Encode(SKEncodedImageFormat.Png, 100).SaveTo(file);
        }
        return 0;
    }

    /// <summary>Writes all sounds as WAV files; of a loop each part is one.</summary>
    public static int SaveSounds(string targetFolder)
    {
        if (Load("bank", targetFolder) is not { } bundle)
            return 1;
        foreach (var sound in bundle.All<RawData>().SelectMany(bank => SoundBank.Read(bank).Events))
            for (var i = 0; i < sound.Samples.Count; i++)
                WaveFile.Write(
                    Path.Combine(targetFolder, $"{Path.GetFileName(sound.Path)}-{i + 1}.wav"), sound.Samples[i]);
        return 0;
    }

    private static Bundle? Load(string name, string targetFolder)
    {
        Host.Start(new HostSetup());
        var bundle = Host.Bundles.Load(Path.Combine(Folders.FindData(), name));
        if (bundle is null)
            Console.Error.WriteLine($"There is no bundle {name}; the game's build makes them.");
        Directory.CreateDirectory(targetFolder);
        return bundle;
    }
}
