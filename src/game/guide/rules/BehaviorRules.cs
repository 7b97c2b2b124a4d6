using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoGame.Data.Behavior;
using OrvoGame.Data.Instruction;
using OrvoGame.Player;

namespace OrvoGame.Guide;

/// <summary>
/// Rules that ask for lessons and open features. They may ask more than once, since a lesson runs only the first time.
/// An event reaches them when it has been counted.
/// </summary>
internal abstract class BehaviorRules(BehaviorDataInfo info) : BehaviorListener(info)
{
    /// <summary>Whoever has opened a window more often knows it, whatever was cut short.</summary>
    private const int FirstLooks = 5;

    /// <summary>Windows, gifts and wake-up calls that belong to a lesson are not for those who play without.</summary>
    protected static bool IsTutored => PlayerManager.GetGuideData().OpenGuide;

    protected static void Teach(Lesson lesson) => GuideManager.Teach(lesson);

    /// <summary>From the last talk begun, if the game ended in its middle and it has not gone on by itself.</summary>
    protected static void Resume(Lesson lesson)
    {
        if (!IsTutored || !GuideManager.IsGuideGroupFinished(lesson) || HasEnded(lesson))
            return;
        var step = PlayerManager.GetGuideData().GuideMap[(int)lesson];
        while (step > 1 && GuideDefine.GetStep(GuideInfo.CombineGuideID((int)lesson, step)) is not TalkStep)
            step--;
        GuideManager.StartGuide(GuideInfo.CombineGuideID((int)lesson, step));
    }

    protected static bool HasBegun(Lesson lesson) => !GuideManager.IsGuideGroupNotStart(lesson);

    /// <summary>Played to its end, not just interrupted.</summary>
    protected static bool HasEnded(Lesson lesson) =>
        PlayerManager.GetGuideData().GuideMap.GetValueOrDefault((int)lesson) == GuideManager.GUIDE_FINISH_FLAG;

    protected static bool IsOpen(InstructionActionType feature) =>
        InstructionDataManager.Instance.GetCapacityState(feature);

    protected static void Instruct(InstructionActionType action, params object[] paramList) =>
        EventManager.SendGuarded(new InstructionEvent(action, paramList));

    /// <summary>When it has come in.</summary>
    protected void OnOpened<TWindow>(Action rule)
        where TWindow : BaseUI => On<OpenUIAnimEndEvent>(evt =>
    {
        if (evt.UIType == typeof(TWindow))
            rule();
    });

    protected void OnFirstOpened<TWindow>(Action rule)
        where TWindow : BaseUI => OnOpened<TWindow>(() =>
    {
        if (Info.UiData.GetUiOpenTime(typeof(TWindow)) == 1)
            rule();
    });

    /// <summary>At the first look at a window, and at the next if the game ended in its middle.</summary>
    protected void TeachIn<TWindow>(Lesson lesson, Func<bool>? isTime = null)
        where TWindow : BaseUI => OnOpened<TWindow>(() =>
    {
        if (isTime?.Invoke() == false)
            return;
        if (Info.UiData.GetUiOpenTime(typeof(TWindow)) == 1)
            Teach(lesson);
        ResumeIn<TWindow>(lesson);
    });

    protected void ResumeIn<TWindow>(Lesson lesson)
        where TWindow : BaseUI
    {
        if (Info.UiData.GetUiOpenTime(typeof(TWindow)) <= FirstLooks)
            Resume(lesson);
    }

    protected void OnClosed<TWindow>(Action rule)
        where TWindow : BaseUI => On<CloseUIEvent>(evt =>
    {
        if (evt.UIType == typeof(TWindow))
            rule();
    });
}
