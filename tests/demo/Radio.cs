using OrvoFramework.Game;
using OrvoGame;

namespace Tolvan.Demo;

/// <summary>Loads the banks and plays one of three pieces of music.</summary>
public sealed class Radio
{
    private static readonly AssetUri[] Songs = [Configure.Audio.Bg.HomeUri, Configure.Audio.Bg.LevelUri, Configure.Audio.Bg.LevelExUri];

    private int _song;

    public Radio()
    {
        foreach (var bank in Files.Load("bank")!.All<RawData>())
            Host.Sound.Load(SoundBank.Read(bank));
        AudioManager.PlayMusic(Songs[0]);
    }

    /// <summary>The old piece fades out under the new one.</summary>
    public void PlayNext() => AudioManager.PlayMusic(Songs[_song = (_song + 1) % Songs.Length]);
}
