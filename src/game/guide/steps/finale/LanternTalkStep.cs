using OrvoFramework.Game;
using OrvoGame.Home;

namespace OrvoGame.Guide;

/// <summary>Everybody speaks by the light of the great lantern. Then day comes back, slowly.</summary>
public sealed class LanternTalkStep(int talkId) : EveningStep("glows")
{
    private const float Dawn = 16;

    protected override void OnStart()
    {
        base.OnStart();
        AudioManager.PlayMusic(Configure.Audio.Bg.LanternUri);
        var hangBack = LiftLantern();
        OnEnd(() => LetDayCome(hangBack));
        Look(FarScale, 1);
        Speak(talkId, Finish);
    }

    /// <summary>While the letter is read. Whoever leaves the camp leaves the rest of the night with it.</summary>
    private void LetDayCome(Action hangBack)
    {
        Play("lifts");
        Night?.SetParent(GreatLantern.Picture, true);
        if (Night is { } night)
            Tween.On(night.GetTransform()).Wait(Dawn).Call(() =>
            {
                hangBack();
                SfxManager.StopSfx(night);
            });
    }
}
