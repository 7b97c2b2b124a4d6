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
        if (Load(bundleName) is not { } bundle)
            return 1;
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

    /// <summary>Writes all sounds as WAV files; of a loop each part is one.</summary>
    public static int SaveSounds(string targetFolder)
    {
        if (Load("bank") is not { } bundle)
            return 1;
        Directory.CreateDirectory(targetFolder);
        foreach (var sound in SoundsOf(bundle))
            foreach (var (i, sample) in sound.Samples.Index())
                WaveFile.Write(Path.Combine(targetFolder, $"{Path.GetFileName(sound.Path)}-{i + 1}.wav"), sample);
        return 0;
    }

    /// <summary>
    /// Prints how loud each sound is beside what its bank wants, and fails if one can't get there: it is too short.
    /// </summary>
    public static int MeasureSounds(string contentFolder)
    {
        if (Load("bank") is not { } bundle)
            return 1;
        var wanted = BankCompiler.ReadSources(contentFolder, "bank", new Report())
            .SelectMany(static bank => bank.Source.Sounds)
            .ToDictionary(static plan => $"event:/{plan.Path}", static plan => plan.Loudness);
        var sounds = SoundsOf(bundle)
            .Select(sound => (sound.Path, Wanted: wanted[sound.Path], Loudness: LoudnessMeter.Measure(sound)))
            .OrderBy(static sound => sound.Loudness)
            .ToList();
        Console.WriteLine("wanted  LUFS");
        foreach (var sound in sounds)
            Console.WriteLine($"{sound.Wanted,6} {sound.Loudness,5:0.0}  {sound.Path["event:/".Length..]}");
        return sounds.TrueForAll(static sound => Math.Abs(sound.Loudness - sound.Wanted) < 0.1) ? 0 : 1;
    }

    private static IEnumerable<SoundEvent> SoundsOf(Bundle bundle) =>
        bundle.All<RawData>().SelectMany(static bank => SoundBank.Read(bank).Events);

    private static Bundle? Load(string name)
    {
        Host.Start(new HostSetup());
        var bundle = Host.Bundles.Load(Path.Combine(Folders.FindData(), name));
        if (bundle is null)
            Console.Error.WriteLine($"There is no bundle {name}; the game's build makes them.");
        return bundle;
    }
}
