/*
 * Shows the star chest's count on the level map and lets newly won stars fly into it. The chest
 * system holds the true total and a bit mask of new stars, while _starCount is only what the badge
 * shows. OnTick turns the mask into flights and clears it, then each Land raises the shown count
 * until it meets the total. A click claims a full chest, opens the dialog, or says that no stars
 * are left to win.
 */
using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.Level;
using OrvoGame.Player;
using Resource;

namespace OrvoGame.UI.Level;

/// <summary>
/// The star chest's badge on the level map, into which new stars fly. Takes whether they wait for a message box.
/// </summary>
public sealed class StarChestEntranceUI() : BaseUI(UIDepthMode.Normal, 2)
{
    private const float FlightTime = 0.8f;
    /// <summary>
    /// Added per star number, not per star in flight: stars 0 and 2 alone land after 0.8 and 1.4
    /// seconds.
    /// </summary>
    private const float FlightGap = 0.3f;

    private readonly StarChestSystem _chest = PlayerManager.StarChestSys;
    private bool _willDisplaySweepDlg;

    /// <summary>Without those that have yet to land.</summary>
    private int _starCount;

    /// <summary>Stars are on their way to it.</summary>
    public bool IsCounting => _chest.AddStarStatus == 0 && _starCount < _chest.Stars();

    public void Claim()
    {
        if (!_chest.IsCanClaim())
            return;
        // Read before the claim, so that the flight shows the chest just claimed even if the claim
        // moves on to another.
        var icon = _chest.CurLevelIcon();
        _chest.Claim();
        AudioManager.PlaySound(Configure.Audio.Home.MissionClaimUri);
        PrizeFlight.ChestToCamp(UITransform, icon);
        FindChild("Content")!.SwallowHaste(Buttons.RestTime); // lying in the button, its cover must answer clicks
    }

    protected override void OnOpen(object?[] paramsList)
    {
        _willDisplaySweepDlg = (bool)paramsList[0]!;
        this.AddButton("Content", OnClick);
        MiscHelper.PlayBreathe(FindChild("Content/ClaimButton")!, 1.1f, 0.5f);
        Refresh();
        Listen<ClaimStarChestEvent>(Refresh);
        Analyzer.ActStarChest.Status(
            _chest.CurrentLevelID(), _chest.CurLevelReward(), _chest.Stars(), _chest.CurLevelTarget());
    }

    protected override void OnTick(float deltaTime)
    {
        if (_chest.AddStarStatus == 0 || Curtain.IsSeen || (_willDisplaySweepDlg && UIManager.IsOpened<MessageBoxUI>()))
            return;
        for (var star = 0; star < Configure.Level.MISSION_COUNT; star++)
            if ((_chest.AddStarStatus & (1 << star)) != 0)
                Fly(star);
        // Cleared only after the loop, which reads it. Left set, it would launch the same stars
        // again on the next tick.
        _chest.ClearAddStarStatus();
    }

    /// <summary>
    /// Stars still in the mask are held back: with 12 stars and the mask 0b101 it shows 10, and the
    /// two landings bring it to 12.
    /// </summary>
    private void Refresh()
    {
        this.SetSprite("Content/Image", _chest.CurLevelIcon());
        ShowStars(_chest.Stars() - byte.PopCount(_chest.AddStarStatus));
    }

    private void ShowStars(int count)
    {
        _starCount = count;
        StarChestProgress.Show(FindChild("Content")!, count, _chest.CurLevelTarget());
        SetActive("Content/Rays", count >= _chest.CurLevelTarget());
    }

    /// <summary>
    /// Needs the level map to be open, since the flight starts at the current level's star on it.
    /// </summary>
    private void Fly(int star)
    {
        var from = UIManager.FindUI<LevelMapUI>()!.GetLevelItemStarPos(LevelManager.Info.CurrentLevelIndex, star);
        PrizeFlight.Play(
            UITransform, ResDefine.UiLevel.StarFlyItem, from, UITransform.Position, FlightTime + FlightGap * star,
            () => Land(star));
    }

    private void Land(int star)
    {
        Tween.On(FindChild("Content/Image")!).Scale(1.2f, 0.1f).Scale(1, 0.1f);
        SfxManager.PlayParticleSfx(UITransform, ResDefine.SfxLevel.EffStarGet2);
        AudioManager.PlaySound(Configure.Audio.Level.StarUri[star]);
        // A claim meanwhile has counted all that were still in the air.
        ShowStars(Math.Min(_starCount + 1, _chest.Stars()));
    }

    private void OnClick()
    {
        if (_chest.IsCanClaim())
        {
            Analyzer.ScrMap.ClickStarChest(_chest.CurrentLevelID(), "collect");
            Claim();
        }
        else if (_chest.FindNotFullStarLevel() < 0)
        {
            Analyzer.ScrMap.ClickStarChest(_chest.CurrentLevelID(), "finish");
            MessageBoxHelper.ShowOkBox(TextId.StarChest, TextId.NoStarsLeft, TextId.MessageOK);
        }
        else
        {
            Analyzer.ScrMap.ClickStarChest(_chest.CurrentLevelID(), "dialog");
            UIQueueHelper.Enqueue<StarChestUI>();
        }
    }
}
