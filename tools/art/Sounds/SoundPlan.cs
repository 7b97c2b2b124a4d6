namespace Tolvan.Content.Sounds;

/// <summary>
/// A sound as written. Begun by `event BUNDLE/NAME` with the options below, followed by its versions.
/// </summary>
/// <param name="Loudness">In LUFS: of music the whole tune, else the loudest 0.4 seconds.</param>
/// <param name="Fade">Seconds that stopping takes.</param>
/// <param name="Takes">Slightly different recordings of each version: a frequent sound never wears out.</param>
/// <param name="Room">How much it echoes, 0..1.</param>
internal sealed record SoundPlan(string Path, float Loudness, float Fade, int Takes, float Room)
{
    /// <summary>Tunes of several parts, or short sounds of one.</summary>
    public List<List<Part>> Versions { get; } = [[]];

    public bool Loops => Versions.Exists(static version => version.Exists(static part => part.Loops));

    public static SoundPlan? Read(string[] words)
    {
        if (words is not [_, var path, .. var options] || options.Length % 2 != 0)
            return null;
        var plan = new SoundPlan(path, -22, 0.2f, 1, 0.15f);
        for (var i = 0; i < options.Length; i += 2)
        {
            if (Options.ReadNumber(options[i + 1]) is not { } number)
                return null;
            switch (options[i])
            {
                case "loud": plan = plan with { Loudness = number }; break;
                case "fade": plan = plan with { Fade = number }; break;
                case "takes": plan = plan with { Takes = (int)number }; break;
                case "room": plan = plan with { Room = number }; break;
                default: return null;
            }
        }
        return plan;
    }
}
