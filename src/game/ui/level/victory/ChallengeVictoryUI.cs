/*
 * Shows the prize of a won challenge and offers a second one for gems. Double only checks the
 * balance, sets _isDoubled and shows the outcome. Payment and prize wait for GoOn, which passes a
 * choice to LevelWin, closes the window and leaves the level. OnOpen also calls Celebrate of the
 * base class, which lights the stars and starts the feast.
 */
using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.Level;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using Resource;

namespace OrvoGame.UI.Level;

/// <summary>
/// The worker or egg won in a challenge, and a second one for gems. Takes seconds, prize, price and stars. Nothing is
/// paid or given before the player goes on.
/// </summary>
public sealed class ChallengeVictoryUI : VictoryUI
{
    private const string DoubleButton = "Dialog/Buttons/DoubleButton";
    private const string ContinueButton = "Dialog/Buttons/ContinueButton";
    private const string Twin = "Dialog/Rewards/Npc2";

    private int _prizeID;
    private int _doublePrice;
    private bool _isDoubled;

    public override void OnBack() => GoOn(false);

    protected override void OnOpen(object?[] paramsList)
    {
        (_prizeID, _doublePrice) = ((int)paramsList[1]!, (int)paramsList[2]!);
        this.SetText("Dialog/TimeText", MiscHelper.FormatDate((int)paramsList[0]!));
        this.SetText("Dialog/NameText", WorldHelper.GetElementOrNpcName(_prizeID));
        UITransform.SetGemPrice($"{DoubleButton}/CostText", _doublePrice);
        this.SetSprite("Dialog/Rewards/Npc1", WorldHelper.GetElementOrNpcIconUri(_prizeID));
        this.SetSprite(Twin, WorldHelper.GetElementOrNpcIconUri(_prizeID));
        SetActive(Twin, false);
        // A price of zero or less means that no second prize is offered.
        SetActive(DoubleButton, _doublePrice > 0);
        this.AddButton(DoubleButton, Double);
        // The field is read at the click, not now, so a doubling chosen in between counts.
        this.AddButton(ContinueButton, () => GoOn(_isDoubled));
        Analyzer.ScrChallengeLevelFinish.ShowNpc(_prizeID);
        CurrencyItemOnMask.AddTo(this);
        Celebrate((int)paramsList[3]!);
        FindChild(DoubleButton)!.SwallowHaste(); // it lies where other wins have "OK"
    }

    private void Double()
    {
        if (_isDoubled)
            return;
        // Only a forecast: with 100 gems and a price of 30 the label will show 70, though nothing
        // is taken from the balance here. Exactly enough gems leave 0 and pass.
        var gemsLeft = PlayerManager.GetCurrency(CurrencyType.Gem) - _doublePrice;
        if (gemsLeft < 0)
        {
            MiscHelper.ShowCurrencyNotEnoughToast(CurrencyType.Gem);
            return;
        }
        _isDoubled = true;
        SetActive(DoubleButton, false);
        GetComponent<MainButton>(ContinueButton)!.Enabled = false; // it pays now
        ShowTwin(FindChild(Twin)!);
        CurrencyHelper.SetGemText(gemsLeft);
        Analyzer.ScrChallengeLevelFinish.ClickPurchase(_prizeID, _doublePrice);
        Analyzer.ActGemCost.ChooseLevelReward($"{_doublePrice}_{_prizeID}");
    }

    private static void ShowTwin(SceneObject twin)
    {
        twin.SetActive(true);
        twin.PopIn();
        SfxManager.PlayParticleSfx(twin.Parent, ResDefine.SfxLevel.EffStarGet1);
        AudioManager.PlaySound(Configure.Audio.Level.PrizeIsDoubled);
    }

    private void GoOn(bool isDoubled)
    {
        // Comes before the level is left, and hands over only the choice: neither the prize nor
        // the price shown here goes along.
        LevelWin.TakeChallengePrize(isDoubled);
        AudioManager.PlaySound(Configure.Audio.Home.MissionClaimUri);
        UIQueueHelper.Close(this);
        Analyzer.ScrChallengeLevelFinish.ClickContinue();
        Ferry.LeaveWonLevel(this);
    }
}
