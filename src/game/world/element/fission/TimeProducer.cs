namespace OrvoGame.World.Element;

/// <summary>Makes nothing but the element's successor, after so many seconds.</summary>
public sealed class TimeProducer(FissionItem fission, int interval)
{
    /// <summary>Hours of frames added up would drift in a float.</summary>
    private double _time;

    public void Pass(float seconds) => _time += seconds;

    public void Tick(float deltaTime)
    {
        Pass(deltaTime);
        if (_time >= interval)
            fission.OnFissure();
    }
}
