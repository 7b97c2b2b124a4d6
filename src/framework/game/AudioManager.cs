using OrvoFramework.Core.Base;
using OrvoFramework.Core.Log;

namespace OrvoFramework.Game;

/// <summary>
/// Plays the sounds of the banks, and one music at a time. Whether a sound loops is told by its bank, whatever a
/// caller says. Every play has an id; 0 means that nothing was started.
/// </summary>
public static class AudioManager
{
    private static readonly Dictionary<uint, SoundInstance> AudioList = [];
    private static uint _musicId;

    public static bool Startup()
    {
        AudioList.Clear();
        return true;
    }

    public static void Shutdown()
    {
        foreach (var sound in AudioList.Values)
            sound.Stop(atOnce: true);
        AudioList.Clear();
    }

    public static void Tick(float deltaTime)
    {
        foreach (var (id, sound) in AudioList)
            if (sound.State == SoundState.Stopped)
                AudioList.Remove(id);
    }

    public static uint PlaySound(AssetUri uri, bool isLoop = false, float volume = 1) =>
        Create(uri) is { } sound ? Start(sound, volume) : 0;

    /// <summary>Goes on undisturbed when it plays already; another music fades out.</summary>
    public static uint PlayMusic(AssetUri uri, bool isLoop = true, float volume = 1, bool isOnly = true)
    {
        if (Create(uri) is not { } music)
            return 0;
        if (AudioList.TryGetValue(_musicId, out var current) && current.State == SoundState.Playing)
        {
            if (current.Event.Id == music.Event.Id)
                return _musicId;
            current.Stop();
        }
        _musicId = Start(music, volume);
        return _musicId;
    }

    public static void StopAudio(uint id)
    {
        if (AudioList.TryGetValue(id, out var sound))
            sound.Stop();
    }

    /// <summary>The music too.</summary>
    public static void StopAllSound()
    {
        foreach (var sound in AudioList.Values)
            sound.Stop();
        AudioList.Clear();
    }

    public static void StopAllMusic() => StopAudio(_musicId);

    public static void MuteAllAudio(bool isMute) => Host.Sound.IsMuted = isMute;

    public static void MuteAllSound(bool isMute) => Host.Sound.MuteBus("bus:/Sfx", isMute);

    public static void MuteAllMusic(bool isMute) => Host.Sound.MuteBus("bus:/Music", isMute);

    private static SoundInstance? Create(AssetUri uri)
    {
        try
        {
            return Host.Sound.Create($"event:/{uri.AssetPath}/{uri.AssetName}");
        }
        catch (KeyNotFoundException)
        {
            OLogger.OWarning($"can't play audio : {uri}");
            return null;
        }
    }

    private static uint Start(SoundInstance sound, float volume)
    {
        sound.Volume = volume;
        sound.Start();
        var id = IDGenerator.Get();
        if (id == 0)
            id = IDGenerator.Get();
        AudioList.Add(id, sound);
        return id;
    }
}
