using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.World.Mission;

namespace Tolvan.Play;

/// <summary>One reason to open a window. It begins in the camp, and may leave its windows open.</summary>
internal abstract class Errand(Visit visit)
{
    public const string Yes = "MessageBoxUI/Dialog/Button/Button1";

    private const int SavedGems = 15;

    /// <summary>Asked in the camp, again after each <see cref="Do"/>.</summary>
    public abstract bool IsDue { get; }

    protected Visit Visit => visit;

    public abstract void Do();

    /// <summary>By an open task of the boat or of the pass.</summary>
    protected static bool IsAskedToday(MissionType type) => HomeManager.DailyTaskSys.GetMissions().Any(Asks(type))
        || (SeasonPass.IsOpen && PlayerManager.PassSys.Tasks.GetDailyTasks().Any(Asks(type)));

    protected static bool IsAsked(MissionType type) =>
        IsAskedToday(type) || (SeasonPass.IsOpen && PlayerManager.PassSys.Tasks.GetSeasonTasks().Any(Asks(type)));

    protected static bool IsInFolder(string entry) => Sight.Bar($"Folder/Content/{entry}") is not null;

    protected static bool CanSpare(int gems) => PlayerManager.CheckCurrencyEnough(CurrencyType.Gem, gems + SavedGems);

    protected void OpenFromFolder(string entry) => Visit.Tap($"NavigationUI/Folder/Content/{entry}");

    /// <summary>Counts the tap, which has to bring that about.</summary>
    protected void Claim(Deed deed, string button, Func<bool> isClaimed)
    {
        Visit.Tap(button);
        if (!Visit.WaitFor(isClaimed))
            throw new Interruption($"A tap on {button} did nothing");
        Visit.Done.Add(deed);
    }

    private static Func<MissionInfo?, bool> Asks(MissionType type) => task => task?.Type == type && !task.IsDone();
}
