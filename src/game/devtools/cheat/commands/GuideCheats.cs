/*
 * Switches the guides off, plays one, or prepares one for the next start. SkipTutorial joins the
 * two steps that free a new player: first the guides stop, then every function opens.
 */
using OrvoFramework.Game;
using OrvoGame.Data.Instruction;
using OrvoGame.DataHandler.Guide;
using OrvoGame.Guide;
using OrvoGame.Player;
using OrvoGame.UI;
using OrvoGame.UI.Guide;

namespace OrvoGame;

public static class GuideCheats
{
    public static void SkipTutorial()
    {
        OnSkipGuide();
        OpenAllFunc();
    }

    public static void OnSkipGuide()
    {
        // What a guide may have left on the screen is closed as well as the guide itself: talk,
        // hand, mask and arrows. Clearing OpenGuide then records in the player's data that guides
        // are off.
        UIManager.CloseUI<TalkUI>();
        GuideManager.HideHand();
        GuideManager.HideMask();
        UIManager.FindAllUI<GuideElementTipUI>().ForEach(static arrow => UIManager.CloseUI(arrow));
        GuideManager.StopCurrentGuide();
        PlayerManager.GetGuideData().OpenGuide = false;
        HeadUpGuideManager.Instance.CloseHeadUp();
        HeadUpDataHandler.ClearHeadUpInfo();
    }

    public static void PlayGuide(int guideId) => GuideManager.StartGuide(guideId);

    /// <summary>The next start takes this step for an interrupted one.</summary>
    public static void SetStartUpGuide(int guideId)
    {
        var guide = PlayerManager.GetGuideData();
        (guide.IsGuiding, guide.CurrentGuideID) = (true, guideId);
        // Progress is kept per group, with the group as key and the step as value. It is written
        // only for a step that exists, while the current id is set in either case.
        if (GuideDefine.GetStep(guideId) is not null)
            guide.GuideMap[GuideInfo.SplitGuideGroup(guideId)] = GuideInfo.SplitGuideStep(guideId);
    }

    public static void OpenAllFunc() => InstructionDataManager.Instance.OpenAllFunction();
}
