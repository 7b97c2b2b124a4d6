/*
 * Condenses the player's state into one string, so that two saves can be compared by value: the
 * thing on each tile, the camp's census and the amount of each currency.
 */
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.World.Element.Entity;
using Tolvan.Play;

namespace Tolvan.Bench.Runs;

/// <summary>The player's records as saved or loaded. The seconds played tell one save from the next.</summary>
internal sealed record SavedGame(double Seconds, string Content, bool IsNew)
{
    public static SavedGame OfPlayer()
    {
        var info = PlayerManager.GetInfo();
        var camp = info.Home.MainWorldInfo;
        if (camp.ElementInfo.ElementInfoList is not { } tiles)
            return new SavedGame(info.GameTime, "", IsNew: true);
        // An empty tile leaves an empty field, so ids keep their places: 5, nothing, 7 gives
        // "5,,7".
        string[] content =
        [
            string.Join(',', tiles.Cast<ElementInfo?>().Select(static thing => thing?.ElementID)),
            string.Join(',', Stage.Census(camp)),
            string.Join(',', Enum.GetValues<CurrencyType>().Select(PlayerManager.GetCurrency)),
        ];
        return new SavedGame(info.GameTime, string.Join(' ', content), IsNew: false);
    }
}
