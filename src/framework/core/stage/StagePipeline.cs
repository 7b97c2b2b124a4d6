using OrvoFramework.Interface;

namespace OrvoFramework.Core.Stage;

/// <summary>
/// Runs one stage at a time. The next one is entered in the frame after its forerunner ended; every failure,
/// and every unknown stage, leads to the error stage.
/// </summary>
public sealed class StagePipeline<T>(T errorStageID) : ISubstance, ITick, IDisposable
    where T : struct, Enum
{
    private readonly Dictionary<T, StageBase<T>> _stages = [];
    private StageBase<T>? _current;
    private StageBase<T>? _next;

    /// <summary>The owner's, for its stages.</summary>
    public object? Extra { get; set; }

    /// <summary>The first stage of an id stays.</summary>
    public void AddStage(StageBase<T> stage, T nextStageID)
    {
        if (!_stages.TryAdd(stage.StageID, stage))
            return;
        stage.SetPipeline(this);
        stage.SetNextStageID(nextStageID);
    }

    public void ClearStage() => _stages.Clear();

    /// <summary>Entered at the next tick.</summary>
    public void Begin(T defaultID) => TranslateTo(defaultID);

    public void End()
    {
        _current?.Exit();
        _current = null;
        _next = null;
    }

    public void Dispose() => End();

    public void Tick(float deltaTime)
    {
        if (_stages.Count == 0)
            return;
        if (_next is { } next)
        {
            _current?.Exit();
            _current = next;
            _next = null;
            next.Enter();
        }
        if (_current is null)
            return;

        _current.Tick(deltaTime);
        switch (_current?.CheckStage())
        {
            case StageCode.Succeeded:
                TranslateTo(_current.NextStageID);
                break;
            case StageCode.Failed:
                TranslateTo(errorStageID);
                break;
        }
    }

    internal void TranslateTo(T nextID) =>
        _next = _stages.GetValueOrDefault(nextID) ?? _stages.GetValueOrDefault(errorStageID);
}
