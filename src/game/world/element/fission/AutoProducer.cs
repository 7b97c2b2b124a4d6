/*
 * Asks the FissionItem to produce whenever the interval has passed, until the saved count reaches
 * the limit. Process calls OnProduce only after a success, so a failed try isn't counted.
 */
using OrvoFramework.Core.Event;
using OrvoGame.Config.World;

namespace OrvoGame.World.Element;

/// <summary>Produces by itself while the game is played. Without room nearby it waits another round.</summary>
public sealed class AutoProducer(FissionItem fission, FissionCfgLine line)
    : BaseProducer(fission, line.AutoProducer, line.AutoKindProducer)
{
    private readonly ProducerTimer _timer = new(line.AutoInterval!);
    private readonly int _limit = line.AutoLimit;

    public int GetInterval() => _timer.Interval;

    public void Tick(float deltaTime)
    {
        // A negative limit means no end. With a limit of 3 the timer is no longer ticked once the
        // count is 3.
        if ((_limit < 0 || Fission.Master.Info.AutoFissionCount < _limit) && _timer.Tick(deltaTime))
            Fission.Process(FissionType.Auto, false, true);
    }

    public override void OnProduce()
    {
        Fission.Master.Info.IncAutoFissionCount();
        EventManager.SendGuarded(new AutoProduceEvent(Fission.Master));
    }
}
