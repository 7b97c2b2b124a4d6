namespace Tolvan.Engine;

/// <summary>A sound device, as far as the engine needs it.</summary>
public interface ISpeakers
{
    /// <summary>Frames a second.</summary>
    int Rate { get; }

    /// <summary>
    /// Asks it for sound from now on, piece by piece and on a thread of its own, in place of any earlier one.
    /// </summary>
    void Connect(SoundMixer mixer);
}
