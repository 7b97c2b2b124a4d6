using System.Runtime.InteropServices;
using Tolvan.Engine;

namespace Tolvan.Desktop;

/// <summary>
/// The system's sound device, whichever it is at the time. It calls for a hundredth of a second at a time.
/// </summary>
internal sealed class Speakers : ISpeakers, IDisposable
{
    private const int WantedRate = 48000;
    private const int FramesPerCall = 512;

    /// <summary>Milliseconds in which a paused mixer has fallen silent.</summary>
    private const int FadeTime = 40;

    /// <summary>Milliseconds until a device that has just come can be used.</summary>
    private const int SettlingTime = 1000;

    private readonly SdlAudio.Callback _fill;
    private readonly Sdl.Watcher _watch;
    private readonly float[] _unheard;
    private uint _device;
    private bool _isResting;
    private long _checkAt = long.MaxValue;
    private volatile SoundMixer? _mixer;

    private Speakers()
    {
        (_fill, _watch) = (Fill, Watch);
        Sdl.AddWatcher(_watch, 0);
        _device = SdlAudio.Open(null, 0, Describe(WantedRate), out var got, SdlAudio.AnyRate);
        Rate = _device == 0 ? WantedRate : got.Rate;
        _unheard = new float[2 * Rate / 60];
    }

    public int Rate { get; }

    /// <summary>Null when the system knows no sound. A device may come later.</summary>
    public static Speakers? Open() => SdlAudio.InitSubSystem(SdlAudio.Subsystem) == 0 ? new Speakers() : null;

    public void Connect(SoundMixer mixer)
    {
        _mixer = mixer;
        SdlAudio.Pause(_device, 0);
    }

    /// <summary>Gives the device back: even a paused one wakes a thread a hundred times a second.</summary>
    public void Rest()
    {
        if (_isResting)
            return;
        Thread.Sleep(FadeTime);
        SdlAudio.Close(_device);
        (_isResting, _device) = (true, 0);
    }

    /// <summary>In each frame: the player may have taken the headphones off, or put them on.</summary>
    public void Wake()
    {
        if (_isResting)
            Reopen();
        else if (Environment.TickCount64 >= Volatile.Read(ref _checkAt))
        {
            Volatile.Write(ref _checkAt, long.MaxValue);
            if (SdlAudio.GetStatus(_device) != SdlAudio.Playing)
                Reopen();
        }
        if (_device == 0)
            _mixer?.Mix(_unheard); // else all would be heard at once with the next device
    }

    public void Dispose()
    {
        Sdl.RemoveWatcher(_watch, 0);
        Rest();
    }

    private void Reopen()
    {
        SdlAudio.Close(_device);
        _device = SdlAudio.Open(null, 0, Describe(Rate), out _, allowedChanges: 0);
        SdlAudio.Pause(_device, 0);
        _isResting = false;
    }

    private int Watch(nint context, in SdlEvent happened)
    {
        if (happened.Type is SdlEventType.SoundDeviceAdded or SdlEventType.SoundDeviceRemoved)
            Volatile.Write(ref _checkAt, Environment.TickCount64 + SettlingTime);
        return 0;
    }

    private SdlAudio.Spec Describe(int rate) => new()
    {
        Rate = rate,
        Format = SdlAudio.Floats,
        Channels = 2,
        Frames = FramesPerCall,
        Fill = Marshal.GetFunctionPointerForDelegate(_fill),
    };

    private unsafe void Fill(nint context, nint output, int size)
    {
        var values = new Span<float>((void*)output, size / sizeof(float));
        if (_mixer is { } mixer)
            mixer.Mix(values);
        else
            values.Clear();
    }
}
