using OrvoFramework.Interface;

namespace OrvoFramework.Core.Stage;

/// <summary>One step of a pipeline: ticked every frame until it sets its code to success or failure.</summary>
public abstract class StageBase<T>(T stageID) : ITick
    where T : struct, Enum
{
    private StageCode _stageCode;

    public T StageID { get; } = stageID;

    /// <summary>What follows on success.</summary>
    public T NextStageID { get; private set; }

    /// <summary>Set when the stage is added to its pipeline.</summary>
    public StagePipeline<T> Pipeline { get; private set; } = null!;

    public void SetPipeline(StagePipeline<T> pipeline) => Pipeline = pipeline;

    public void SetNextStageID(T id) => NextStageID = id;

    public void Enter()
    {
        _stageCode = StageCode.Continue;
        OnEnter();
    }

    public void Exit() => OnExit();

    public void Tick(float deltaTime) => OnTick(deltaTime);

    public StageCode CheckStage() => OnCheckStage();

    /// <summary>May come from a callback long after the stage was entered.</summary>
    public void SetStageCode(StageCode code) => _stageCode = code;

    protected virtual void OnEnter()
    {
    }

    protected virtual void OnExit()
    {
    }

    protected virtual void OnTick(float deltaTime)
    {
    }

    protected virtual StageCode OnCheckStage() => _stageCode;
}
