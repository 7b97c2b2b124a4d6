/*
 * Draws a level's row in the reward list: its number, its piece of the progress line, a free and a
 * paid track, and the button to buy the next level. Show can be called again with another level
 * and writes all of these anew from the pass system. Levels count from zero in the code and from
 * one on screen, and a current level below zero means that none is reached yet.
 */
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.DataHandler;
using OrvoGame.Helper;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.Player.Pass;
using Resource;

namespace OrvoGame.UI.Pass;

/// <summary>A level: its stretch of the way between its two kinds of rewards.</summary>
internal sealed class PassRewardItemNormal
{
    private readonly SceneObject _root;
    private readonly PassTrack _free;
    private readonly PassTrack _paid;
    private readonly LoopEffect _nodeGlow;

    public PassRewardItemNormal(SceneObject root)
    {
        _root = root;
        _free = new PassTrack(root.Find("FreeRewards")!, isFree: true);
        _paid = new PassTrack(root.Find("PassRewards")!, isFree: false);
        _nodeGlow = new LoopEffect(root.Find("PassRewards/Items/Item0")!, ResDefine.SfxPass.EffPassObject);
        root.Find("SkipButton").AddButton(AskToSkip);
    }

    private static PassSystem Pass => PlayerManager.PassSys;

    public void Show(int level)
    {
        // Node tiers count from one, so tier 10 marks level 9.
        var (current, isNode) = (Pass.Levels.GetCurrentLevel(), Pass.Levels.GetNodeTiers().Contains(level + 1));
        UIHelper.SetActive(_root, "Progress/Node/ActiveNode", current >= level);
        _root.SetText("Progress/Node/Text", $"{level + 1}");
        _root.SetBar("Progress", GetWay(level, current));
        _free.Show(level);
        _paid.Show(level);
        // Just the row after the current level offers the skip, and the first row never does.
        UIHelper.SetActive(_root, "SkipButton", level == current + 1 && level != 0);
        _root.SetGemPrice("SkipButton/Text", Pass.Levels.GetLevelUpCost());
        UIHelper.SetActive(_root, "PassRewards/Gold", isNode);
        _nodeGlow.Show(isNode);
    }

    /// <summary>A row reaches from halfway before its level to halfway behind it.</summary>
    private static float GetWay(int level, int current)
    {
        var cost = Pass.Levels.GetLevelDeltaCost(current + 1);
        var part = (float)((Pass.GetPoint() - Pass.Levels.GetLevelTotalCost(current)) % cost) / cost;
        // With current 3 and 40 of 100 points, row 3 gets 3 + 0.4 - 3 + 0.5 = 0.9, row 2 is capped
        // at 1, and row 4 comes to -0.1 and so 0. The first row has none before it, so ahead of
        // level 0 it shows the part itself, up to one half.
        return level == 0 && current < 0 ? Math.Min(part, 0.5f) : Math.Clamp(current + part - level + 0.5f, 0, 1);
    }

    /// <summary>
    /// The id, level and cost are taken before the question is asked. SkipTier runs if id and cost
    /// still match at the answer, and the report gets its result, or false without a call.
    /// </summary>
    private static void AskToSkip()
    {
        var (id, level, cost) = (Pass.GetPassID(), Pass.Levels.GetCurrentLevel() + 1, Pass.Levels.GetLevelUpCost());
        Analyzer.DlgBattlePass.ClickSkip(id, level, cost);
        Analyzer.DlgBattlePassTier.Show(id, level, cost);
        MessageBoxHelper.ShowConfirmBox(Lang.Get(TextId.AskSkipStep), Lang.Get(TextId.SkippingCosts, cost), answer =>
        {
            if (answer != MessageBoxButton.First)
            {
                Analyzer.DlgBattlePassTier.ClickClose();
                return;
            }
            if (!PlayerManager.CheckCurrencyEnough(CurrencyType.Gem, cost))
                MiscHelper.ShowCurrencyNotEnoughToast(CurrencyType.Gem);
            // The season, or the price, may have changed while the question stood.
            var isSkipped =
                Pass.GetPassID() == id && Pass.Levels.GetLevelUpCost() == cost && PassDataHandler.SkipTier();
            if (isSkipped)
                AudioManager.PlaySound(Configure.Audio.BuySuccessUri);
            Analyzer.DlgBattlePassTier.ClickPurchase(id, level, cost, isSkipped);
        });
    }
}
