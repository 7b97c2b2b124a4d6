/*
 * Shows a survey entry while QuestSys allows it, with a red dot of 1 that follows the same
 * condition. A click opens a message box, and OnAnswer handles its button: the first one marks the
 * survey answered, gives the gift and opens the link, while another one only logs the closing.
 */
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.World;
using OrvoGame.World.LootOrb;

namespace OrvoGame.UI;

/// <summary>Offers the questionnaire, and thanks for it with a gift.</summary>
public sealed class NavigationQuestNode : NavigationNormalNode
{
    public NavigationQuestNode(SceneObject master)
        : base(master, Offer)
    {
        IsInFolderAndHasRedDot = true;
        ShowWhen(IsShown).On<UnlockFogChunkEndEvent>().On<QuestStateChangeEvent>();
        CountWith(static () => PlayerManager.QuestSys.IsCanShow() ? 1 : 0)
            .On<WorldStateChangedEvent>().On<UnlockFogChunkEndEvent>().On<QuestStateChangeEvent>();
    }

    private static QuestInfo Info => HomeManager.GetQuestInfo();

    /// <summary>
    /// Runs at each check of the rule and not just when the entry appears, so it logs the showing
    /// each time it holds.
    /// </summary>
    private static bool IsShown()
    {
        var isShown = PlayerManager.QuestSys.IsCanShow();
        if (isShown)
            Analyzer.ActAsqDaily.Show(Info.QuestEntryShowCount);
        return isShown;
    }

    private static void Offer()
    {
        Analyzer.ActAsqDaily.Click();
        // Fetched before the box opens and handed on, so the answer need not ask QuestSys for it
        // after Answered has run.
        var link = PlayerManager.QuestSys.GetLink();
        MessageBoxHelper.ShowBox(
            TextId.TellUs, TextId.AskForSurvey, TextId.TakeSurvey, button => OnAnswer(button, link),
            Configure.Common.QuestIconUri,
            Configure.Common.QuestButtonIconUri);
        Analyzer.DlgAsqDaily.Show(Info.QuestEntryShowCount);
    }

    private static void OnAnswer(MessageBoxButton button, string link)
    {
        if (button != MessageBoxButton.First)
        {
            Analyzer.DlgAsqDaily.ClickClose(Info.QuestEntryShowCount);
            return;
        }
        PlayerManager.QuestSys.Answered();
        HomeManager.PushOrb(
            Configure.Quest.REWARD_ELEMENT, 1, Configure.Quest.REWARD_NAME, LootOrbQuality.Normal, needShowSfx: false);
        Analyzer.DlgAsqDaily.ClickAsq(Info.QuestSubmitCount);
        MiscHelper.OpenLink(link);
    }
}
