using OrvoFramework.Core.Event;
using OrvoGame.Config;
using OrvoGame.GameState;
using OrvoGame.GameState.States;
using OrvoGame.Player;

namespace OrvoGame.Guide;

/// <summary>
/// Runs the tutorial. The rules in <c>rules</c> see what the player does and ask for a lesson (<see cref="Teach"/>), a
/// group of steps that <see cref="GuideDefine"/> lists. Each runs once in a player's life, and again from its row's
/// return step when the game ended in the middle of it. Groups run side by side, but take turns with the screen.
/// </summary>
public static partial class GuideManager
{
    public const int GUIDE_FINISH_FLAG = -1;
    private const string LogTag = "<color=#00D1FF>GUIDE</color>";

    private static readonly List<GuideGroup> Running = [];
    private static readonly Subscriptions UntilMainState = new();

    private static GuideInfo Info => PlayerManager.GetGuideData();

    public static void Startup()
    {
        Running.Clear();
        UntilMainState.On<GameStateEnterEvent>(OnStateEnter);
    }

    public static void Shutdown()
    {
        UntilMainState.Dispose();
        StopCurrentGuide();
    }

    /// <summary>Steps that waited get their turn, the oldest group first.</summary>
    public static void Tick()
    {
        for (var i = 0; i < Running.Count; i++)
            Running[i].TryStep();
    }

    /// <summary>Only the first time, and not to those who play without lessons.</summary>
    public static void Teach(Lesson lesson)
    {
        if (Info.OpenGuide && IsGuideGroupNotStart(lesson))
            StartGuide(GuideInfo.CombineGuideID((int)lesson, 1));
    }

    /// <summary>From this step on, even when its group is done or under way. An unknown one does nothing.</summary>
    public static void StartGuide(int guideId)
    {
        if (GuideDefine.GetStep(guideId) is null)
            return;
        var group = GuideDefine.GetGuideGroup(GuideInfo.SplitGuideGroup(guideId))!;
        if (Running.Remove(group))
            group.Dispose();
        group.GroupFinish += OnGroupFinish;
        group.StepStart += OnStepStart;
        group.StepFinish += OnStepFinish;
        group.StepAbort += OnStepAbort;
        Running.Add(group);
        group.StartAt(GuideInfo.SplitGuideStep(guideId) - 1);
    }

    /// <summary>The save keeps how far they were, so they go on at the next start.</summary>
    public static void StopCurrentGuide()
    {
        GuideGroup[] groups = [.. Running];
        Running.Clear();
        foreach (var group in groups)
            group.Dispose();
    }

    /// <summary>A lesson is under way, if only with a hint.</summary>
    public static bool IsCurrentGuiding() => Info.OpenGuide && (Info.IsGuiding || IsScreenTaken());

    public static bool IsCurrentGroupGuiding(Lesson lesson) => Info.OpenGuide && IsUnderWay(lesson);

    /// <summary>Also for those who play without lessons, and while its next step waits for its turn.</summary>
    public static bool IsUnderWay(Lesson lesson) => FindRunning((int)lesson) is not null;

    /// <param name="stepId">From 1.</param>
    public static bool IsStepGuiding(Lesson lesson, int stepId) =>
        FindRunning((int)lesson)?.GetStep(stepId - 1) is { IsGuiding: true };

    /// <summary>A step holds back some popups, and the back key from leaving the place.</summary>
    public static bool IsForceGuiding() => Info.OpenGuide
        && (IsScreenTaken() || (Info.IsGuiding && GuideDefine.GetStep(Info.CurrentGuideID)?.IsForce == true));

    /// <summary>A step lets the player do one thing only.</summary>
    public static bool IsScreenTaken() =>
        Running.Exists(static group => group.CurrentStep is { IsGuiding: true, TakesScreen: true });

    public static bool IsRunning<TStep>()
        where TStep : GuideStep => Running.Exists(static group => group.CurrentStep is TStep { IsGuiding: true });

    public static bool IsGuideGroupNotStart(Lesson lesson) => Info.GuideMap.GetValueOrDefault((int)lesson) == 0;

    /// <summary>Also one that was interrupted and has nowhere to go on.</summary>
    public static bool IsGuideGroupFinished(Lesson lesson) =>
        !IsGuideGroupNotStart(lesson) && !IsUnderWay(lesson);

    private static GuideGroup? FindRunning(int groupId)
    {
        foreach (var group in Running)
            if (group.ID == groupId)
                return group;
        return null;
    }

    private static void OnStateEnter(GameStateEnterEvent evt)
    {
        if (evt.Type != GameStateType.Main)
            return;
        UntilMainState.Dispose();
        if (Info.OpenGuide)
            CheckInterruptedGuide();
    }

    /// <summary>Every group goes on, not only the last one: none of the first hours may be lost.</summary>
    private static void CheckInterruptedGuide()
    {
        Info.IsGuiding &= Running.Count > 0;
        foreach (var (groupId, step) in Info.GuideMap.OrderBy(static entry => entry.Key).ToArray())
            if (step > 0 && FindRunning(groupId) is null
                && ConfigManager.Guide[GuideInfo.CombineGuideID(groupId, step)] is { } row)
                StartGuide(row.ReturnId);
    }

    private static void OnStepStart(int groupId, int stepIndex)
    {
        var id = GuideInfo.CombineGuideID(groupId, stepIndex + 1);
        Log.Warning($"{LogTag} {id} Start");
        (Info.CurrentGuideID, Info.IsGuiding) = (id, true);
        Info.GuideMap[groupId] = stepIndex + 1;
        EventManager.SendGuarded(new GuideStepStartEvent(id));
        Analyzer.ActGuide.ShowStep(groupId, stepIndex + 1);
    }

    private static void OnStepFinish(int groupId, int stepIndex) => OnStepEnd(groupId, stepIndex, "Finish");

    private static void OnStepAbort(int groupId, int stepIndex) =>
        OnStepEnd(groupId, stepIndex, "<color=#FF0000>Abort</color>");

    private static void OnStepEnd(int groupId, int stepIndex, string how)
    {
        var id = GuideInfo.CombineGuideID(groupId, stepIndex + 1);
        Log.Warning($"{LogTag} {id} {how}");
        if (id == Info.CurrentGuideID)
            Info.IsGuiding = false;
    }

    private static void OnGroupFinish(int groupId)
    {
        Log.Warning($"{LogTag} {groupId} All Finish");
        var group = FindRunning(groupId)!;
        Running.Remove(group);
        group.Dispose();
        Info.GuideMap[groupId] = GUIDE_FINISH_FLAG;
    }
}
