using SkiaSharp;
using Tolvan.Content.Sounds;
using Tolvan.Engine;

namespace Tolvan.Content;

/// <summary>Takes bundles apart into files that people can look at and listen to.</summary>
public static class Preview
{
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
