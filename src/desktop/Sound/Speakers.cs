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

    /// <summary>
    /// Milliseconds until a device that has just come can be used. Some take longer: then again after twice the time.
    /// </summary>
    private const int SettlingTime = 1000;

    private readonly SdlAudio.Callback _fill;
    private readonly Sdl.Watcher _watch;
    private readonly float[] _unheard;
    private uint _device;
    private bool _isResting;
    private long _changedAt;
    private long _checkAt = long.MaxValue;
    private volatile SoundMixer? _mixer;

    private Speakers()
    {
        (_fill, _watch) = (Fill, Watch);
        Sdl.AddWatcher(_watch, 0);
        _device = SdlAudio.Open(null, 0, Describe(WantedRate), out var got, SdlAudio.AnyRate);
        Rate = _device == 0 ? WantedRate : got.Rate;
        _unheard = new float[2 * Rate / 10];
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
    /// <param name="time">Seconds of the frame.</param>
    public void Wake(float time)
    {
        if (_isResting)
        {
            ExpectDevice();
            Reopen();
        }
        else if (Environment.TickCount64 >= Volatile.Read(ref _checkAt))
        {
            Volatile.Write(ref _checkAt, long.MaxValue);
            if (SdlAudio.GetStatus(_device) != SdlAudio.Playing)
                Reopen();
        }
        if (_device == 0) // else all would be heard at once with the next device
            _mixer?.Mix(_unheard.AsSpan(0, Math.Min(2 * (int)(time * Rate), _unheard.Length)));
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
        var now = Environment.TickCount64;
        if (_device == 0)
            Volatile.Write(ref _checkAt, now + Math.Max(now - Volatile.Read(ref _changedAt), SettlingTime));
    }

    private int Watch(nint context, in SdlEvent happened)
    {
        if (happened.Type is SdlEventType.SoundDeviceAdded or SdlEventType.SoundDeviceRemoved)
            ExpectDevice();
        return 0;
    }

    private void ExpectDevice()
    {
        Volatile.Write(ref _changedAt, Environment.TickCount64);
        Volatile.Write(ref _checkAt, Environment.TickCount64 + SettlingTime);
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
