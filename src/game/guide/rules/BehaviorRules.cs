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
    /// <summary>Windows, gifts and wake-up calls that belong to a lesson are not for those who play without.</summary>
    protected static bool IsTutored => PlayerManager.GetGuideData().OpenGuide;

    protected static void Teach(Lesson lesson) => GuideManager.Teach(lesson);

    /// <summary>From its beginning, if it was interrupted and has not gone on by itself.</summary>
    protected static void Resume(Lesson lesson)
    {
        if (IsTutored && GuideManager.IsGuideGroupFinished(lesson) && !HasEnded(lesson))
            GuideManager.StartGuide(GuideInfo.CombineGuideID((int)lesson, 1));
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

    protected void OnClosed<TWindow>(Action rule)
        where TWindow : BaseUI => On<CloseUIEvent>(evt =>
    {
        if (evt.UIType == typeof(TWindow))
            rule();
    });
}
