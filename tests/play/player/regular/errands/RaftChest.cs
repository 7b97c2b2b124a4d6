/*
 * Turns to the daily chest and taps its box, which counts once the chest is no longer ready.
 */
using OrvoGame;
using OrvoGame.Home;

namespace Tolvan.Play;

internal sealed class RaftChest(Visit visit) : Errand(visit)
{
    private const string Box = "DailyChestUI/Content/BoxImage";

    public override bool IsDue => Widgets.IsShown(Box);

    public override void Do()
    {
        Visit.LookAt(Configure.Home.DailyChestPosition);
        Claim(Deed.RaftChest, Box, static () => !HomeManager.DailySys.IsDailyChestReady());
    }
}
