/*
 * Follows a StagePipeline through its changes of stage by the text its stages write: "+" on
 * entering, "-" on leaving and the bare name on a tick. The constructor links Zip to Send and Send
 * to an id that has no stage, and the private Tick returns what one frame wrote.
 */
using OrvoFramework.Core.Stage;

namespace OrvoFramework.Tests.Core;

public sealed class StagePipelineTests
{
    private readonly StagePipeline<Id> _pipeline = new(Id.Error);
    private readonly List<string> _calls = [];

    public StagePipelineTests()
    {
        Add(Id.Error, Id.Error);
        Add(Id.Zip, Id.Send);
        Add(Id.Send, Id.Missing);
    }

    private enum Id
    {
        Missing,
        Error,
        Zip,
        Send,
    }

    [Fact]
    public void AStageEndsInOneFrameAndTheNextBeginsInTheFollowing()
    {
        _pipeline.Begin(Id.Send);
        // The second Begin replaces the first before any tick, so Send is not entered here.
        _pipeline.Begin(Id.Zip);
        Assert.Equal("+Zip Zip", Tick());
        // Zip succeeds in this frame, but its exit waits for the next one, which also enters and
        // ticks Send.
        Assert.Equal("Zip", Tick(StageCode.Succeeded));
        Assert.Equal("-Zip +Send Send", Tick(StageCode.Failed));
        Assert.Equal("-Send +Error Error", Tick());
        // End takes effect at the next tick, which only leaves the current stage.
        _pipeline.End();
        Assert.Equal("-Error", Tick());
    }

    [Fact]
    public void AnUnknownStageLeadsToTheErrorStage()
    {
        _pipeline.Begin(Id.Missing);
        Assert.Equal("+Error Error", Tick());
    }

    [Fact]
    public void EndedBeforeItsFirstTickNoStageHearsOfIt()
    {
        _pipeline.Begin(Id.Zip);
        _pipeline.End();
        Assert.Equal("", Tick());
    }

    private string Tick(StageCode code = StageCode.Continue)
    {
        Stage.NextCode = code;
        _pipeline.Tick(0.1f);
        var calls = string.Join(' ', _calls);
        _calls.Clear();
        return calls;
    }

    private void Add(Id id, Id next) => _pipeline.AddStage(new Stage(id, _calls), next);

    private sealed class Stage(Id id, List<string> calls) : StageBase<Id>(id)
    {
        /// <summary>
        /// Shared by the stages, so it must be set before the pipeline ticks; the stage that ticks
        /// passes it on.
        /// </summary>
        public static StageCode NextCode { get; set; }

        protected override void OnEnter() => calls.Add($"+{StageID}");

        protected override void OnExit() => calls.Add($"-{StageID}");

        protected override void OnTick(float deltaTime)
        {
            calls.Add($"{StageID}");
            SetStageCode(NextCode);
        }
    }
}
