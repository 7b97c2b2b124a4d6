/*
 * Takes each kind of gift while its sounds are broken. An entry of Gifts sets the gift up and
 * returns a way to take it and a way to count how often it arrived. The first take must throw, the
 * second must pass quietly, and the count must then be 1.
 */
using OrvoFramework.Game;
using OrvoGame;
using OrvoGame.DataHandler;
using OrvoGame.Home;
using OrvoGame.Home.Mail;
using OrvoGame.Player;
using OrvoGame.Player.Currency;

namespace Tolvan.Play.Tests.Saving;

/// <summary>A gift whose sound fails is there all the same, and can't be taken a second time.</summary>
public sealed class OnceTests : LawnTest
{
    private const int Gem = 1910101;

    private static readonly Dictionary<string, Func<Vector2Int, (Action Take, Func<int> Count)>> Gifts = new()
    {
        ["pile"] = static at =>
        {
            Stage.World.AddPile(CurrencyType.Coin, 50, at);
            var pile = Stage.Things.Single();
            // A click on a pile that is gone is skipped, so a second take does nothing. The count
            // divides whole numbers and holds while the camp has fewer than 50 other coins.
            return (() =>
            {
                if (pile.IsAlive)
                    pile.OnClick();
            }, static () => PlayerManager.GetCurrency(CurrencyType.Coin) / 50);
        },
        ["letter"] = static _ =>
        {
            HomeManager.MailSys.Post(new MailItemInfo
            {
                ID = "gift", RewardList = [Gem], RewardCountList = [1], EndTime = MailItemInfo.Never,
            });
            return (static () => MailDataHandler.ClaimMailRewards("gift"), static () => InCamp(Gem));
        },
        ["star chest"] = static _ =>
        {
            var chest = PlayerManager.StarChestSys;
            chest.AddStar(chest.CurLevelTarget());
            // Read before the claim, so that the count looks for the reward of the level being
            // claimed.
            var reward = chest.CurLevelReward();
            return (chest.Claim, () => InCamp(reward));
        },
    };

    public static TheoryData<string> Names => [.. Gifts.Keys];

    [Theory]
    [MemberData(nameof(Names))]
    public void AFailureInTheMiddleNeitherTakesNorDoubles(string gift)
    {
        var (take, count) = Gifts[gift](At(0, 0));
        // The gift was set up with whole sounds, so it is the take that meets the broken ones.
        Break(Configure.Audio.World.OrbCreateUri);
        Break(Configure.Audio.ResIncLargeUri[(int)CurrencyType.Coin]);

        Assert.Throws<ArgumentOutOfRangeException>(take);
        take();

        Assert.Equal(1, count());
    }

    private static int InCamp(int id) => Stage.Census(HomeManager.GetWorldInfo()).GetValueOrDefault(id);

    private static void Break(AssetUri uri)
    {
        var sound = Host.Sound.Find($"event:/{uri.AssetPath}/{uri.AssetName}");
        // With no takes left to choose from, playing the sound throws.
        Host.Sound.Load(new SoundBank(new Dictionary<string, float>(), [sound with { Takes = [] }]));
    }
}
