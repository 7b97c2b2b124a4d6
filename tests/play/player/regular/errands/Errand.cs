using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.Player.Pass;
using OrvoGame.UI;
using OrvoGame.World.Mission;

namespace Tolvan.Play;

/// <summary>One reason to open a window. It begins in the camp, and may leave its windows open.</summary>
internal abstract class Errand(Visit visit)
{
    protected const string Yes = "MessageBoxUI/Dialog/Button/Button1";

    /// <summary>Asked in the camp, again after each <see cref="Do"/>.</summary>
    public abstract bool IsDue { get; }

    protected Visit Visit => visit;

    /// <summary>The open tasks of the day and of the season.</summary>
    protected static IEnumerable<MissionInfo> Tasks => HomeManager.DailyTaskSys.GetMissions().Concat(PassTasks)
        .OfType<MissionInfo>().Where(static task => !task.IsDone());

    private static IEnumerable<MissionInfo?> PassTasks => SeasonPass.IsOpen
        ? PlayerManager.PassSys.Tasks.GetDailyTasks().Concat(PlayerManager.PassSys.Tasks.GetSeasonTasks())
        : [];

    public abstract void Do();

    protected static bool IsInFolder(string entry) => Sight.Bar($"Folder/Content/{entry}") is not null;

    protected static bool HasGems(int count) => PlayerManager.CheckCurrencyEnough(CurrencyType.Gem, count);

    protected void OpenFromFolder(string entry) => Visit.Tap($"NavigationUI/Folder/Content/{entry}");

    /// <summary>Counts by how much the taps have raised a figure of the game, so only what really happened.</summary>
    protected void Count(Deed deed, Func<int> figure, Action taps)
    {
        var before = figure();
        taps();
        Visit.Done.Add(deed, Math.Max(figure() - before, 0));
    }

    /// <summary>Counts the tap if it has brought that about.</summary>
    protected void Claim(Deed deed, string button, Func<bool> isClaimed)
    {
        Visit.Tap(button);
        if (Visit.WaitFor(isClaimed))
            Visit.Done.Add(deed);
    }
}
