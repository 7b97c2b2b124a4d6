using OrvoGame.Home;
using OrvoGame.Level;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.World.Mission;

namespace Tolvan.Play.Tests.Levels;

public abstract class RunTest : PlayTest
{
    /// <summary>The first level with stars and a chest, and the first challenge.</summary>
    protected internal const int Starred = 4, Challenge = 8;

    protected static int Gems
    {
        get => PlayerManager.GetCurrency(CurrencyType.Gem);
        set
        {
            PlayerManager.CostCurrency(CurrencyType.Gem, Gems);
            PlayerManager.AddCurrency(CurrencySourceType.Element, CurrencyType.Gem, value);
        }
    }

    protected static bool IsOnLevelMap => LevelManager.LevelController is null && Widgets.IsShown("LevelMapUI");

    /// <summary>The ids of all that waits in the camp's orbs.</summary>
    protected static List<int> Parcels => [.. HomeManager.GetWorldInfo().LootOrbInfo.LootOrbInfoList
        .SelectMany(static orb => orb.ItemList).Select(static item => item.ID)];

    protected static MissionInfo Mission(int slot) => Stage.World.MissionSys.GetMission(slot)!;

    /// <summary>Nothing more is saved.</summary>
    protected void Crash()
    {
        PlayerManager.ArchiveSys.SetSkipArchive();
        Player.Restart();
    }
}
