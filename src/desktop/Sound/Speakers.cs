using System.Runtime.InteropServices;
using Tolvan.Engine;

namespace Tolvan.Desktop;

/// <summary>The system's sound device. It calls for a hundredth of a second at a time.</summary>
internal sealed class Speakers : ISpeakers, IDisposable
{
    private const int WantedRate = 48000;
    private const int FramesPerCall = 512;

    /// <summary>Milliseconds in which a paused mixer has fallen silent.</summary>
    private const int FadeTime = 40;

    private readonly SdlAudio.Callback _fill;
    private uint _device;
    private bool _isResting;
    private volatile SoundMixer? _mixer;

    private Speakers()
    {
        _fill = Fill;
        _device = SdlAudio.Open(null, 0, Describe(WantedRate), out var got, SdlAudio.AnyRate);
        Rate = got.Rate;
    }

    public int Rate { get; }

    /// <summary>Null when the machine has none.</summary>
    public static Speakers? Open()
    {
        if (SdlAudio.InitSubSystem(SdlAudio.Subsystem) != 0)
            return null;
        var speakers = new Speakers();
        return speakers._device == 0 ? null : speakers;
    }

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

    /// <summary>If the device is gone by now, the game is silent until the next waking.</summary>
    public void Wake()
    {
        if (!_isResting)
            return;
        _isResting = false;
        _device = SdlAudio.Open(null, 0, Describe(Rate), out _, allowedChanges: 0);
        SdlAudio.Pause(_device, 0);
    }

    public void Dispose() => Rest();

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
