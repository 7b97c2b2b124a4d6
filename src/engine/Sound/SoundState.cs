/*
 * Names the phases of a SoundInstance; Stopped is the zero value, so a new instance begins there.
 */
namespace Tolvan.Engine;

public enum SoundState
{
    Stopped,
    Playing,

    /// <summary>Fading out.</summary>
    Stopping,
}
