/*
 * Gets a player through talks and pointed-at buttons by tapping the screen. Follow handles what is
 * shown now, a talk before a pointer, while FollowArrow goes through fixed places in the bar and
 * then the star chest. Both arrows and outside callers press buttons through Tap, which refuses
 * one that can't be reached.
 */
using OrvoFramework.Game;
using OrvoGame.UI;
using OrvoGame.UI.Level;

namespace Tolvan.Play;

/// <summary>Reads talks, and taps the buttons that masks, hands and arrows point at.</summary>
internal sealed class Pointers(TestPlayer player)
{
    private const float Reading = 0.4f;

    private readonly HashSet<SceneObject> _followed = [];

    public bool Follow()
    {
        player.Wait(Reading);
        if (Sight.Child(Sight.Shown<TalkUI>(), "Dialog") is not null)
            player.Tap(Hands.ScreenMiddle);
        else if (Sight.Pointer is { } pointer)
            player.Tap(Hands.PlaceOf(pointer.Center));
        else
            return false;
        return true;
    }

    /// <summary>Each arrow is followed once.</summary>
    public bool FollowArrow() =>
        FollowArrow(Sight.Bar("GoShopGuidePoint"), Sight.Bar("NavShop"))
        || FollowArrow(Sight.Bar("GoLevelGuidePoint"), Sight.Bar("NavLevel"))
        || (Sight.Child(UIManager.FindUI<StarChestEntranceUI>(), "Content") is { } chest && FollowArrow(chest, chest));

    /// <summary>False when it isn't there, or something lies over it.</summary>
    public bool Tap(SceneObject? button)
    {
        if (button is null)
            return false;
        player.Wait(Reading);
        // Looked at only after the wait, in which the button may have gone or been covered.
        if (!button.Exists() || !button.IsActive || !TestPlayer.Takes(button, Hands.PlaceOf(button)))
            return false;
        player.Tap(Hands.PlaceOf(button));
        return true;
    }

    private bool FollowArrow(SceneObject? holder, SceneObject? button)
    {
        // Without a holder the loop doesn't run. The first new arrow decides the result, and it is
        // remembered only if the tap went through, so a covered button is tried again later.
        for (var i = 0; i < holder?.ChildCount; i++)
            if (holder.Child(i) is var arrow && arrow.Name.StartsWith("ToastArrow") && !_followed.Contains(arrow))
                return Tap(button) && _followed.Add(arrow);
        return false;
    }
}
