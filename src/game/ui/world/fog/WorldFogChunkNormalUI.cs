/*
 * Shows how near the player's dragon power is to what a closed area asks, and opens the area or
 * its offer on a tap. UpdateInfo sets a new goal for the ring, OnTick carries the ring there, and
 * only then does UpdateState swap the lock for the button. A tap on the button opens a dialog for
 * an area that is for sale, and otherwise goes through the base's Unlock to a short bounce. The
 * bounce ends by unlocking the chunk and marks the sign as lifting, which decides how it closes.
 */
using OrvoFramework.Core.Event;
using OrvoFramework.Core.Motion;
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Player.IAP;
using OrvoGame.World;
using OrvoGame.World.Fog;
using Resource;
using UI.Extension;

namespace OrvoGame.UI.World;

/// <summary>A lock whose ring fills with the player's dragon power, and then turns into a button.</summary>
public sealed class WorldFogChunkNormalUI : WorldFogChunkUI
{
    private const float RiseTime = 1;
    private const float LeaveTime = 0.15f;

    private Image _ring = null!;
    private UIRaycast _lock = null!;
    private LoopEffect _sparkle = null!;
    /// <summary>
    /// The ring runs from _from to _target, both as parts of a full circle.
    /// </summary>
    private float _from;
    private float _target;
    /// <summary>
    /// Progress of the ring's run from 0 to 1, or null when it rests.
    /// </summary>
    private float? _risen;
    /// <summary>
    /// Set only when the bounce has ended, to tell a close by unlocking from other closes.
    /// </summary>
    private bool _isLifting;

    /// <summary>The area can be opened, but its ring is still filling.</summary>
    public bool IsRising => _risen is not null && Chunk.CanUnlock();

    protected override void OnOpen(object?[] paramsList)
    {
        base.OnOpen(paramsList);
        _ring = GetComponent<Image>("Lock/Icon/Image")!;
        _lock = GetComponent<UIRaycast>("Lock")!;
        _sparkle = new LoopEffect(PlaySparkle);
        AddClickEventToChild("Tap", OnTap, Configure.Audio.ClickUri);
        AddClickEventToChild("Lock", OpenDialog, Configure.Audio.ClickUri);
        Listen<KeyStateChangedEvent>(OnKeyStateChanged);
        Listen<IAPPurchasesEvent>(ShowOffer);
        UpdateInfo();
        // Starts the ring at its goal, so opening shows no filling. UpdateInfo has still set
        // _risen to 0, and the first tick ends that run at once.
        _ring.FillAmount = _from = _target;
        UpdateState();
        ShowOffer();
    }

    /// <summary>Over mist that lifts, the sign shrinks away with its rays. Else it goes with its world.</summary>
    protected override void OnPlayCloseAnimation(Action callback)
    {
        if (!_isLifting)
        {
            // No animation here, but the callback must still be called, for the close waits for
            // it.
            Leave();
            return;
        }

        Tween.On(FindChild("Tap")!).Scale(0, LeaveTime, Ease.InCubic);
        Tween.After(LeaveTime, Leave);

        void Leave()
        {
            // The rays are stopped before the callback hands the sign back to be closed.
            _sparkle.Show(false);
            callback();
        }
    }

    protected override void OnTick(float deltaTime)
    {
        if (_risen is null)
            return;
        _risen += deltaTime / RiseTime;
        // A goal that is equal or lower is taken at once; only growth is animated. From 0.25 to
        // 0.75, half a second in, the ring stands at 0.5.
        var hasEnded = _risen >= 1 || _target <= _from;
        _ring.FillAmount = hasEnded ? _target : float.Lerp(_from, _target, _risen.Value);
        // The lock takes no taps while the ring runs.
        _lock.IsHitTarget = hasEnded;
        if (!hasEnded)
            return;
        // Cleared before UpdateState, so that whoever hears the ready event no longer finds
        // IsRising true.
        _risen = null;
        UpdateState();
    }

    /// <summary>
    /// The bounce lasts 0.4 seconds, and the chunk stays closed until its end.
    /// </summary>
    protected override void OnUnlock() => ExecuteMotion("Tap", MotionHelper.Sequence()
        .Scale(0.1f, new Vector3(1.2f, 1.2f, 1), false)
        .Scale(0.1f, new Vector3(0.9f, 0.9f, 1), false)
        .Scale(0.1f, new Vector3(1.05f, 1.05f, 1), false)
        .Scale(0.1f, Vector3.One, false)
        .Callback(() =>
        {
            // Comes before Unlock, so that a close which that call sets off already finds it.
            _isLifting = true;
            Chunk.Unlock(false);
        })
        .Flush());

    /// <summary>Of an area that is sold, until the player has it.</summary>
    private void ShowOffer()
    {
        // Other kinds of area keep the look of the layout.
        if (Chunk.ChunkType != FogChunkType.Paid)
            return;
        var isForSale = Chunk.IsForSale;
        FindChild("Tap")!.LocalScale = isForSale ? new Vector3(2, 2, 1) : Vector3.One;
        GetComponent<MapSign>()!.Grows = !isForSale;
        SetActive("Tap/CheckImage/Check", !isForSale);
        SetActive("Tap/CheckImage/Chest", isForSale);
        this.SetText("Tap/TipsText", Lang.Get(isForSale ? TextId.AreaForSale : TextId.TapToOpen));
    }

    private void UpdateInfo()
    {
        // Restarts the run from wherever the ring stands, even in the middle of another. With 50
        // of 200 the goal is 0.25; with enough power it is 1, and a need of 0 is never divided by.
        var (have, need) = (HomeManager.GetDragonPower(), Chunk.GetUnlockDragon());
        (_from, _target, _risen) = (_ring.FillAmount, have >= need ? 1 : (float)have / need, 0);
        this.SetText("Lock/Progress", $"{have}/{need}");
    }

    private void UpdateState()
    {
        var canUnlock = Chunk.CanUnlock();
        SetActive("Tap", canUnlock);
        SetActive("Lock", !canUnlock);
        // Also sends the ready event below at each refresh while the area can be opened, so
        // listeners may hear it more than once.
        _sparkle.Show(canUnlock);
        if (canUnlock)
            EventManager.SendGuarded(new FogChunkReadyEvent(Chunk.GetFogValue()));
    }

    private ParticleSfx? PlaySparkle()
    {
        // The mark pops up from nothing together with the start of the rays.
        ExecuteMotion("Tap/CheckImage", MotionHelper.Parallel()
            .SetScale(Vector2.Zero)
            .FadeIn(0.2f)
            .Scale(0.2f, Vector3.One, false)
            .Flush());
        var sfx = SfxManager.PlayParticleSfx(FindChild("Tap/EffHolder"), ResDefine.SfxWorld.EffFogTap, isLoop: true);
        EngineHelper.AddSortingOrder(sfx, -UICanvas.SortingOrder);
        return sfx;
    }

    private void OnKeyStateChanged()
    {
        ShowOffer();
        UpdateInfo();
        // Told as soon as the power suffices, while the ring may still be filling; the ready event
        // waits for UpdateState.
        if (Chunk.CanUnlock())
            EventManager.SendGuarded(new FogChunkValueReachedEvent(Chunk.GetFogValue()));
    }

    private void OnTap()
    {
        // The button can still be tapped during the bounce, and what the area allows may have
        // changed since the button was shown.
        if (IsUnlocking || !Chunk.CanUnlock())
            return;
        if (Chunk.IsForSale)
            OpenDialog();
        else
            Unlock();
    }

    private void OpenDialog()
    {
        if (Chunk.IsForSale)
            UIQueueHelper.Enqueue<WorldFogPaidUI>(Chunk);
        else
            UIQueueHelper.Enqueue<WorldFogInfoUI>(Chunk);
    }
}
