/*
 * Runs the steps of one lesson in turn and reports their course through events. StartAt hooks up
 * the step at an index and marks it as waiting; TryStep starts it once MayStart holds, and has to
 * be called again until then. A finished step leads to StartAt for the next one, while the last
 * step or an abort leads to GroupFinish.
 */
namespace OrvoGame.Guide;

/// <summary>The steps of a lesson, which run one after another. Indexes count from 0.</summary>
public sealed class GuideGroup : IDisposable
{
    private readonly GuideStep[] _steps;

    /// <summary>Its step is due, but may not start yet.</summary>
    private bool _isWaiting;

    public GuideGroup(Lesson lesson, GuideStep[] steps)
    {
        (ID, _steps) = ((int)lesson, steps);
        for (var i = 0; i < steps.Length; i++)
            steps[i].ID = GuideInfo.CombineGuideID(ID, i + 1);
    }

    /// <summary>
    /// Raised when a step becomes due, which can be well before it may start.
    /// </summary>
    public event Action<int, int>? StepStart;

    public event Action<int, int>? StepFinish;

    public event Action<int, int>? StepAbort;

    public event Action<int>? GroupFinish;

    public int ID { get; }

    public int CurrentIndex { get; private set; }

    public GuideStep CurrentStep => _steps[CurrentIndex];

    public GuideStep? GetStep(int index) => index >= 0 && index < _steps.Length ? _steps[index] : null;

    /// <summary>
    /// The index must lie inside the array, or CurrentStep throws. The handlers need no removal
    /// here, since a step drops its subscribers when it ends.
    /// </summary>
    public void StartAt(int index)
    {
        CurrentIndex = index;
        CurrentStep.OnStepFinish += OnStepFinish;
        CurrentStep.OnStepAbort += OnStepAbort;
        StepStart?.Invoke(ID, index);
        _isWaiting = true;
        TryStep();
    }

    public void TryStep()
    {
        if (!_isWaiting || !CurrentStep.MayStart)
            return;
        // Cleared before Start, because a step that finishes at once calls StartAt for the next,
        // which sets it again.
        _isWaiting = false;
        CurrentStep.Start();
    }

    /// <summary>Stops where it is, and tells nobody.</summary>
    public void Dispose()
    {
        (StepStart, StepFinish, StepAbort, GroupFinish) = (null, null, null, null);
        _isWaiting = false;
        CurrentStep.Dispose();
    }

    private void OnStepFinish()
    {
        StepFinish?.Invoke(ID, CurrentIndex);
        if (CurrentIndex + 1 < _steps.Length)
            StartAt(CurrentIndex + 1);
        else
            GroupFinish?.Invoke(ID);
    }

    private void OnStepAbort()
    {
        StepAbort?.Invoke(ID, CurrentIndex);
        GroupFinish?.Invoke(ID);
    }
}
