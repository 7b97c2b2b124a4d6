using OrvoGame.Data.Instruction;
using OrvoGame.Player;

namespace OrvoGame;

internal static class GuideCheats
{
    public static void OnSkipGuide()
    {
        // SOON masks: UIManager.CloseUI<TalkUI>(); GuideManager.HideHand(); GuideManager.HideMask();
        // SOON lead: GuideManager.StopCurrentGuide();
        PlayerManager.GetGuideData().OpenGuide = false;
        // SOON headup: HeadUpGuideManager.Instance.CloseHeadUp(); HeadUpDataHandler.ClearHeadUpInfo();
    }

    public static void PlayGuide(int guideId)
    {
        // SOON lead: GuideDefine.GetGuideGroup(group)?.StartAt(step - 1)
    }

    /// <summary>The next start takes this step for an interrupted one.</summary>
    public static void SetStartUpGuide(int guideId)
    {
        var guide = PlayerManager.GetGuideData();
        (guide.IsGuiding, guide.CurrentGuideID) = (true, guideId);
    }

    public static void OpenAllFunc() => InstructionDataManager.Instance.OpenAllFunction();
}
