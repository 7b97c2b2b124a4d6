/*
 * Answers questions about the machine, each kept as long as it stays true. Machine and graphics
 * are read once, at the first question; battery and display are read again when their time is up;
 * quality goes straight to the draw device.
 */
using System.Runtime.InteropServices;
using Tolvan.Engine;

namespace Tolvan.Desktop;

/// <summary>Asks the system nothing until somebody wants to know.</summary>
internal sealed class Hardware(GameWindow window, DrawDevice device) : IHardware
{
    private readonly Polled<BatteryInfo?> _battery = new(ReadBattery, seconds: 2);
    private readonly Polled<DisplayInfo> _display = new(() => window.Display, seconds: 0.2);

    public MachineInfo Machine => field ??= MachineQuery.Read();

    public BatteryInfo? Battery => _battery.Value;

    public DisplayInfo Display => _display.Value;

    /// <summary>
    /// The first call must come from the thread with the OpenGL context; later ones get the kept
    /// answer.
    /// </summary>
    public GraphicsInfo Graphics => field ??= GraphicsQuery.Read();

    public DrawQuality Quality
    {
        get => device.Quality;
        set => device.Quality = value;
    }

    /// <summary>
    /// SDL gives -1 for an unknown percentage, which leaves the level null. No battery and an
    /// unknown state both give null as a whole.
    /// </summary>
    private static BatteryInfo? ReadBattery()
    {
        var state = GetPowerInfo(out _, out var percent);
        float? level = percent < 0 ? null : percent / 100f;
        return state switch
        {
            1 => new BatteryInfo(BatteryStatus.Discharging, level),
            3 => new BatteryInfo(BatteryStatus.Charging, level),
            4 => new BatteryInfo(BatteryStatus.Full, level),
            _ => null,
        };
    }

    [DllImport(Sdl.Library, EntryPoint = "SDL_GetPowerInfo")]
    private static extern int GetPowerInfo(out int seconds, out int percent);

    /// <summary>An answer that takes too long to be fetched for every row in every frame.</summary>
    private sealed class Polled<T>(Func<T> read, double seconds)
    {
        /// <summary>
        /// In real seconds. Time alone decides about a new read, so a null answer is kept as long
        /// as any other: one fetched at 10.0 for 2 seconds holds until 12.0.
        /// </summary>
        private double _due;

        public T Value
        {
            get
            {
                if (Host.Clock.RealSeconds >= _due)
                    (field, _due) = (read(), Host.Clock.RealSeconds + seconds);
                return field!;
            }
        }
    }
}
