namespace Tolvan.Play;

/// <summary>
/// All that a sensible player does in windows on a visit, by pointer alone, from the camp to the camp. It reads the
/// game's state to decide, and remembers only what it has done, so one serves for any number of starts.
/// </summary>
public sealed class Errands
{
    private const float FrameSeconds = 1f / 20;
    private const int Tries = 3;

    private readonly TestPlayer _player;
    private readonly Visit _visit;
    private readonly Errand[] _errands;

    /// <param name="seed">Each number plays a little differently.</param>
    public Errands(TestPlayer player, int seed = 0)
    {
        _player = player;
        _visit = new Visit(player, Done, seed);
        _errands =
        [
            new SignIn(_visit), new RaftChest(_visit), new Mailbox(_visit), new Voyage(_visit),
            new ActivityStay(_visit), new ShopRound(_visit), new DailyTasks(_visit), new SeasonPass(_visit),
            new Almanac(_visit),
        ];
    }

    public Deeds Done { get; } = new();

    public void Run()
    {
        var frameSeconds = _player.FrameSeconds;
        _player.FrameSeconds = FrameSeconds;
        _visit.Begin();
        foreach (var errand in _errands)
            Finish(errand);
        _player.FrameSeconds = frameSeconds;
    }

    /// <summary>A lesson or a dialog may come in between, but what stays due for good is a fault.</summary>
    private void Finish(Errand errand)
    {
        var obstacle = "it changed nothing";
        for (var vain = 0; errand.IsDue;)
        {
            if (vain == Tries)
                throw new PlayException($"{errand.GetType().Name} can't be done: {obstacle}");
            var before = Done.Total;
            try
            {
                errand.Do();
            }
            catch (Interruption interruption)
            {
                obstacle = interruption.Message;
                Done.Interruptions.Add($"{errand.GetType().Name}: {obstacle}");
            }

            vain = Done.Total > before ? 0 : vain + 1;
            _visit.GoHome();
        }
    }
}
