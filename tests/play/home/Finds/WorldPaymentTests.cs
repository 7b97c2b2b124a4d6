/*
 * Checks two rules about numbers: a jar gives up its content only against its full price, and
 * newly hatched workers start with extra endurance up to a ceiling.
 */
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.World.Build.Item;
using OrvoGame.World.Element;
using OrvoGame.World.Npc;

namespace Tolvan.Play.Tests;

public sealed class WorldPaymentTests : FindsTest
{
    private const int Jar = 3200101;

    /// <summary>
    /// Having exactly the price is enough. A negative price must be refused and must not add gems.
    /// </summary>
    [Theory]
    [InlineData(9, 10, false)]
    [InlineData(10, 10, true)]
    [InlineData(10, -5, false)]
    public void AJarGivesItsThingOnlyForItsPrice(int gems, int price, bool isPaid)
    {
        SetCurrency(CurrencyType.Gem, gems);
        var glass = (ElementBuildEntity)Stage.Put(Jar, At);
        var jar = (BuildJarItem)glass.BuildItem!;
        (jar.Info.Time, jar.Info.Price) = (100, price);
        Assert.Equal(isPaid, jar.Break());
        Assert.Equal(
            isPaid ? (0, jar.ContentID) : (gems, Jar), (PlayerManager.GetCurrency(CurrencyType.Gem), Stage.IdAt(At)));
    }

    /// <summary>
    /// Starting from 3, the bonus is 5 with two or seven workers and 6 with five. From 253 the
    /// result stops at 255 instead of running past it.
    /// </summary>
    [Theory]
    [InlineData(2, 3, 8)]
    [InlineData(5, 3, 9)]
    [InlineData(7, 3, 8)]
    [InlineData(7, 253, 255)]
    public void TheNewlyHatchedAreExtraEager(int workers, int endurance, int expected)
    {
        Stage.Put(1600101, At + new Vector2Int(2, 2));
        for (var i = 0; i < workers; i++)
            Stage.Hatch(Glim, At);
        var npc = Stage.Workers[0];
        npc.Work.SetEndurance(endurance);
        NpcDataHandler.SetInitNpcEndurance(npc);
        Assert.Equal(expected, npc.Info.Endurance);
    }
}
