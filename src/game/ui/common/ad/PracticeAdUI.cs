/*
 * Plays a short film in place of an ad. One tween on the window's transform fills the time bar,
 * reports the film as watched, hatches the glim and goes back after the applause. The eggs hop on
 * tweens of their own, timed by the same Length.
 */
using GameSDK;
using OrvoFramework.Game;
using Resource;

namespace OrvoGame.UI;

/// <summary>
/// The ad of <see cref="PracticeAds"/>: three eggs become a glim. Opened with what to call when it has been watched to
/// its end, and what when it goes, watched or not.
/// </summary>
public sealed class PracticeAdUI() : DialogUI(UIDepthMode.Top, 100)
{
    private const string Film = "Dialog/Frame/Film";
    private const float Length = 4;
    private const float MergeTime = 0.3f;
    private const float ApplauseTime = 1.2f;

    private Action _onClosed = null!;

    protected override bool IsQuestion => true;

    public override void OnBack() => UIManager.CloseUI(this);

    protected override void OnOpen(object?[] paramsList)
    {
        var onWatched = (Action)paramsList[0]!;
        _onClosed = (Action)paramsList[1]!;
        this.AddButton("Dialog/SkipButton", OnBack);
        var eggs = FindChild(Film + "/Eggs")!;
        for (var i = 0; i < eggs.ChildCount; i++)
            Hop(eggs.Child(i), i);
        var bar = GetComponent<Slider>("Dialog/Time")!;
        // The order matters: onWatched runs before the applause, so closing during the last 1.2
        // seconds still counts as watched.
        Tween.On(UITransform)
            .Value(() => bar.Value, value => bar.Value = value, 1, Length, Ease.Linear)
            .Call(onWatched)
            .Call(Hatch)
            .Wait(ApplauseTime)
            .Call(OnBack);
    }

    protected override void OnClose()
    {
        // Without this a skipped film would run on and call onWatched.
        Tween.StopAll(UITransform);
        _onClosed();
    }

    /// <summary>One after the other, and at last all into the middle.</summary>
    private static void Hop(SceneObject egg, int turn)
    {
        const int hops = 3;
        // Nine beats share the time before the merge: (4 - 0.3) / 9, about 0.41 seconds each.
        const float beat = (Length - MergeTime) / (3 * hops);
        var place = egg.LocalPosition;
        var dance = Tween.On(egg);
        // A round takes three beats for each egg: turn 1 waits one, hops for one and waits one
        // more. This fits turns 0 to 2; a fourth egg would get a negative wait.
        for (var hop = 0; hop < hops; hop++)
            dance.Wait(turn * beat)
                .Move(place + new Vector3(0, 48, 0), beat / 2, Ease.OutCubic)
                .Move(place, beat / 2, Ease.InCubic)
                .Wait((2 - turn) * beat);
        dance.Move(place with { X = 0 }, MergeTime, Ease.InBack);
    }

    private void Hatch()
    {
        var glim = FindChild(Film + "/Hatched")!;
        SetActive(Film + "/Eggs", false);
        glim.SetActive(true);
        glim.Find("Glim")!.Get<Skeleton>()!.Play("joy", true);
        glim.PopIn(from: 0.3f);
        SfxManager.PlayParticleSfx(FindChild(Film)!, ResDefine.SfxHome.EffShopBuy);
        AudioManager.PlaySound(Configure.Audio.Home.BookMergeEggUri);
        SetActive("Dialog/SkipButton", false);
        SetActive("Dialog/Earned", true);
    }
}
