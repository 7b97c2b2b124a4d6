/*
 * Offers one fixed gift for a watched ad. A tap ends the entity and opens a box; OnAnswer starts
 * the ad if the first button was chosen, and Give puts the gift on the camp's map once the reward
 * is earned. The steps after the tap are static and need only the start position, as the entity
 * may be deleted by then.
 */
using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.UI;
using Resource;

namespace OrvoGame.World.Floating;

/// <summary>A drifting gift that is had for watching an ad.</summary>
public sealed class FloatingAdEntity : FloatingBaseEntity
{
    private const int GiftID = Configure.Home.FLOATING_AD_ELEMENT_ID;

    public FloatingAdEntity(string name, SceneObject trans)
        : base(name, trans)
    {
        SfxManager.PlayParticleSfx(Body, ResDefine.SfxElement.ElementFloatAd, isLoop: true);
        PlayMotion(5, Host.Random.Range(1, 3) / 10f, 5, 8);
    }

    public override void OnClick()
    {
        if (!IsAlive)
            return;
        // Spends the offer at once, even if the player declines, and keeps a second tap from
        // opening another box.
        IsAlive = false;
        // Taken now, so that the gift can still start from where it was tapped.
        var start = BodyPosition;
        MessageBoxHelper.ShowBox(
            TextId.DriftingGift, TextId.WatchAdForGift, TextId.WatchAd, button => OnAnswer(button, start),
            WorldHelper.GetElementIconUri(GiftID), Configure.Common.AdIconUri);
        Analyzer.DlgFloatAd.Show(GiftID);
    }

    private static void OnAnswer(MessageBoxButton button, Vector2 start)
    {
        if (button != MessageBoxButton.First)
        {
            Analyzer.DlgFloatAd.ClickClose(GiftID);
            return;
        }
        Analyzer.DlgFloatAd.ClickAd(GiftID);
        GameSDKManager.ShowRewardAd(Analyzer.AD.From.Float, isEarned =>
        {
            if (isEarned)
                Give(start);
        });
    }

    /// <summary>Nothing, if the player has left the camp meanwhile.</summary>
    private static void Give(Vector2 start)
    {
        if (WorldManager.GetCamp() is not { } camp)
            return;
        camp.GetElementLayer().PushElement(GiftID, camp.GetScreenCenterTileIndex(), true, true, start);
        Analyzer.CoreEntity.FloatGain(GiftID, 1);
        Analyzer.AD.Reward.RewardElement(Analyzer.AD.From.Float, GiftID);
    }
}
