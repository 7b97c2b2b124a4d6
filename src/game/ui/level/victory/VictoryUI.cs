/*
 * Gives the victory windows their common celebration. A subclass calls Celebrate with the number
 * of stars while it opens, which sets up stars, effects and figures at once. The events of the
 * window's clip, named after the stars, then call Land for the sound and click animation of each.
 */
using OrvoFramework.Game;
using OrvoGame.Helper;
using Resource;

namespace OrvoGame.UI.Level;

/// <summary>The feast after a win: a fanfare, stars that land one by one, confetti and cheering glims.</summary>
public abstract class VictoryUI() : DialogUI(UIDepthMode.Top, 5)
{
    private static readonly string[] StarNames = ["Star0", "Star1", "Star2"];

    private static readonly AssetUri[] StarEffects =
    [
        ResDefine.SfxEffLevelstar.EffLevelstar2, ResDefine.SfxEffLevelstar.EffLevelstar3,
        ResDefine.SfxEffLevelstar.EffLevelstar4,
    ];

    protected override bool IsQuestion => true;

    protected void Celebrate(int stars)
    {
        // More stars than there are names would index past StarEffects below. Two stars pick
        // StarEffects[1] and turn Star0 and Star1 gold; none skips that effect but keeps the
        // fanfare.
        stars = Math.Min(stars, StarNames.Length);
        AudioManager.PlaySound(Configure.Audio.Level.LevelFinish);
        MiscHelper.PlayParticleSfxMid(DialogTrans, ResDefine.SfxEffLevelstar.EffLevelstar1, true);
        if (stars > 0)
            SfxManager.PlayParticleSfx(DialogTrans, StarEffects[stars - 1], true);
        for (var i = 0; i < StarNames.Length; i++)
            SetActive($"Dialog/Stars/{StarNames[i]}/Gold", i < stars);
        foreach (var glim in FindChild("Dialog/Glims")!)
            glim.Get<Skeleton>()!.Play("joy", true);
        GetComponent<ClipPlayer>()!.Event = name =>
        {
            if (Array.IndexOf(StarNames, name) is var star && star < stars && !IsClosed)
                Land(star);
        };
    }

    private void Land(int star)
    {
        AudioManager.PlaySound(Configure.Audio.Level.StarUri[star]);
        MiscHelper.PlayButtonClickActor(FindChild($"Dialog/Stars/{StarNames[star]}")!);
    }
}
