using System.Security.Cryptography;
using System.Text;

namespace Tolvan.Engine;

/// <summary>Something that can be played.</summary>
/// <param name="Path">Lower case, like "event:/ui/se_ui_click_2".</param>
/// <param name="Bus">Like "bus:/Sfx" or "bus:/Music".</param>
/// <param name="FadeOut">Seconds that a stop takes unless it is to be immediate.</param>
/// <param name="Level">Volume, 0..1, times that of its bus.</param>
/// <param name="Samples">
/// Of a looping event all play at once, each round at its own length: together they take long to repeat. Otherwise
/// each play takes one of them by chance.
/// </param>
public sealed record SoundEvent(
    string Path, Guid Id, string Bus, bool Loops, float FadeOut, float Level, IReadOnlyList<SoundSample> Samples)
{
    public static Guid IdOf(string path) => new(MD5.HashData(Encoding.UTF8.GetBytes(path)));
}
