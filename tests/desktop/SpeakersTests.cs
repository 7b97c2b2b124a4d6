/*
 * Checks that speakers opened without a device, or robbed of theirs, begin to play once one can be
 * opened. SDL's disk driver is pointed at a path in a temporary folder, and sound counts as heard
 * when a file there has grown. The variables must be set before the speakers open.
 */
using System.Runtime.InteropServices;

namespace Tolvan.Desktop.Tests;

/// <summary>
/// The device is SDL's own that plays into a file: without the folder there is none, and a pipe goes with its reader.
/// </summary>
public sealed class SpeakersTests : IDisposable
{
    private const string Library = "libSDL2-2.0.so.0";

    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("tolvan-speakers-");

    public void Dispose() => _folder.Delete(recursive: true);

    [Theory]
    [InlineData(false, 0)]
    [InlineData(false, 1500)]
    [InlineData(true, 0)]
    public void TheyGoOnWithTheFirstDeviceThatComesOrTheNextWhenTheirsGoes(bool haveOne, int settling)
    {
        if (!OperatingSystem.IsLinux())
            return;
        var devices = new DirectoryInfo(Path.Combine(_folder.FullName, "devices"));
        var sound = new FileInfo(Path.Combine(devices.FullName, "sound"));
        // Set through SDL because .NET's own setter does not reach the environment that native
        // code reads on Linux.
        _ = SetVariable("SDL_AUDIODRIVER", "disk", 1);
        _ = SetVariable("SDL_DISKAUDIOFILE", sound.FullName, 1);
        FileStream? listener = null;
        if (haveOne)
        {
            devices.Create();
            Assert.Equal(0, MakePipe(sound.FullName, 0x180));
            // Opened for reading and writing, a pipe does not wait for its other end, and the
            // speakers then find a reader.
            listener = File.Open(sound.FullName, FileMode.Open, FileAccess.ReadWrite);
        }
        using var speakers = Speakers.Open();
        Assert.NotNull(speakers);
        speakers.Connect(new SoundMixer(speakers.Rate));

        if (listener is not null)
        {
            // The pipe's name goes first, so that the next opening makes a plain file instead of
            // waiting at a pipe without a reader.
            sound.Delete();
            listener.Dispose();
        }
        else
        {
            var added = new SdlEvent { Type = SdlEventType.SoundDeviceAdded };
            _ = Tell(ref added);
            Assert.False(SpinWait.SpinUntil(() => IsHeard(speakers, sound), settling));
            devices.Create();
        }

        Assert.True(SpinWait.SpinUntil(() => IsHeard(speakers, sound), 10_000));
    }

    private static bool IsHeard(Speakers speakers, FileInfo sound)
    {
        // Each look also gives the speakers a turn. FileInfo keeps old values until it is
        // refreshed.
        speakers.Wake(0.01f);
        sound.Refresh();
        return sound is { Exists: true, Length: > 0 };
    }

    [DllImport(Library, EntryPoint = "SDL_setenv")]
    private static extern int SetVariable(string name, string value, int replaces);

    [DllImport("libc", EntryPoint = "mkfifo")]
    private static extern int MakePipe(string path, int mode);

    [DllImport(Library, EntryPoint = "SDL_PushEvent")]
    private static extern int Tell(ref SdlEvent happened);
}
