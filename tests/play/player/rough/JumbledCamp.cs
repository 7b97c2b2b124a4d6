/*
 * Builds a camp out of a seed. The rebuild first opens the tiles under thin mist and empties them;
 * then gems, dragon power and workers are added, and random things are pushed out around the
 * starting place. One Dice serves all of it, so a draw added in between gives every seed a
 * different camp from there on.
 */
using OrvoGame.Config;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.World;
using OrvoGame.World.Element;
using Tolvan.Play.Habits;

namespace Tolvan.Play.Rough;

/// <summary>A camp with mist to lift, gems to spend, and things of any kind that lie ready for combos.</summary>
internal static class JumbledCamp
{
    private const int Kinds = 14;

    /// <summary>These come only from where they belong: a level, an event, an offer, a full store.</summary>
    private static readonly ElementKind[] Foreign =
    [
        ElementKind.TransPortal, ElementKind.ActivityPoint, ElementKind.BuildJar, ElementKind.BundleBox,
        ElementKind.CoinPile, ElementKind.GemPile, ElementKind.WoodPile,
    ];

    public static void Build(TestPlayer player, int seed)
    {
        var dice = new Dice(seed);
        Stage.Rebuild(static info =>
        {
            foreach (var tile in info.MapData!.Tiles)
                if (info.FogInfo.FogValueList.At(tile) <= 3)
                {
                    // Mist, lock and content are separate records, so each must be cleared for the
                    // tile to be open and empty.
                    info.FogInfo.ClearFogValue(tile);
                    info.UnlockSysInfo.Unlock(tile);
                    info.ElementInfo.SetElementInfo(tile, null);
                }
        });
        PlayerManager.AddCurrency(CurrencySourceType.IAP, CurrencyType.Gem, dice.Next(2000));
        HomeManager.AddDragonPower(dice.Next(1000));
        var (layer, middle) = (Stage.Elements, Stage.World.BeginPos);
        // Eight each of 1011, 1021 and 1031.
        for (var i = 0; i < 3; i++)
            Stage.World.GetNpcLayer().PushNpcList(1011 + 10 * i, 8, layer.GetWorldPosition(middle), isNew: true);

        // Grouped so that the kind is drawn before the line: a kind with two lines comes as often
        // as one with fifty.
        var kinds = ConfigManager.Element.GetLineList().Values
            .Where(static line => line.Size != Vector2Int.Zero && !Foreign.Contains(line.Kind))
            .GroupBy(static line => line.Kind).ToList();
        for (var i = 0; i < Kinds; i++)
        {
            var id = dice.Pick(dice.Pick(kinds)!)!.ID;
            // Offsets run from -4 to 4, a square of 9 by 9 tiles.
            var tile = middle + new Vector2Int(dice.Next(-4, 5), dice.Next(-4, 5));
            layer.PushElementList(id, dice.Next(3, 6), tile, isNew: true, canOrb: true);
            // Two of the next stage lie near the 3 to 5 just pushed, so merging those can bring a
            // third.
            if (Recipes.Next(id) is var next && WorldHelper.IsElement(next))
                layer.PushElementList(next, 2, tile, isNew: true, canOrb: true);
        }

        player.Step(2);
    }
}
