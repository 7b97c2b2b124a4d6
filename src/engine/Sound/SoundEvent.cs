using System.Security.Cryptography;
using System.Text;

namespace Tolvan.Engine;

/// <summary>Something that can be played.</summary>
/// <param name="Path">Lower case, like "event:/ui/se_ui_click_2".</param>
/// <param name="Bus">Like "bus:/Sfx" or "bus:/Music".</param>
/// <param name="FadeOut">Seconds that a stop takes unless it is to be immediate.</param>
/// <param name="Level">Volume, 0..1, times that of its bus.</param>
/// <param name="Takes">
/// One of them is heard each time: of a sound by chance, of music another. A sound has one sample in each; of music
/// all samples of a take sound together, each going round at its own length, so that they take long to repeat.
/// </param>
public sealed record SoundEvent(
    string Path, Guid Id, string Bus, bool Loops, float FadeOut, float Level,
    IReadOnlyList<IReadOnlyList<SoundSample>> Takes)
{
    /// <summary>Of all takes.</summary>
    public IEnumerable<SoundSample> Samples => Takes.SelectMany(static take => take);

    public static Guid IdOf(string path) => new(MD5.HashData(Encoding.UTF8.GetBytes(path)));
}
