using Tolvan.Engine;

namespace Tolvan.Desktop;

/// <summary>The system's sound device. It calls for a hundredth of a second at a time.</summary>
internal sealed class Speakers : ISpeakers, IDisposable
{
    private const int WantedRate = 48000;
    private const int FramesPerCall = 512;

    private readonly SdlAudio.Callback _fill;
    private readonly uint _device;
    private volatile SoundMixer? _mixer;

    private Speakers()
    {
        _fill = Fill;
        var wanted = new SdlAudio.Spec
        {
            Rate = WantedRate,
            Format = SdlAudio.Floats,
            Channels = 2,
            Frames = FramesPerCall,
            Fill = System.Runtime.InteropServices.Marshal.GetFunctionPointerForDelegate(_fill),
        };
        _device = SdlAudio.Open(null, 0, wanted, out var got, SdlAudio.AnyRate);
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

    public void Dispose() => SdlAudio.Close(_device);

    private unsafe void Fill(nint context, nint output, int size)
    {
        var values = new Span<float>((void*)output, size / sizeof(float));
        if (_mixer is { } mixer)
            mixer.Mix(values);
        else
            values.Clear();
    }
}
