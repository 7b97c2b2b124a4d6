using System.Globalization;
using Http.Data;
using OrvoGame.Config;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Player.Currency;
using OrvoGame.UI;
using OrvoGame.World.LootOrb;

namespace OrvoGame.Player.LinkReward;

/// <summary>All that a link pays. It is worked out before the claim, so that it is paid whole or not at all.</summary>
internal sealed class LinkGift
{
    private const int GemID = 1910101;

    private readonly List<(int ID, int Count, bool IsGems)> _rows = [];
    private int _nameID = TextId.LinkGift;

    /// <summary>For the log.</summary>
    public string Kind { get; private set; } = "";

    /// <summary>What the claim takes from the link's allowance.</summary>
    public int ClaimCount { get; private set; } = 1;

    /// <summary>The thing whose count was drawn, if the link is of that kind.</summary>
    public int? DrawnID { get; private set; }

    /// <summary>None when any of it can't be paid.</summary>
    public static LinkGift? Read(LinkResponseData link)
    {
        var gift = new LinkGift();
        var rewards = link.Rewards ?? [];
        (gift.Kind, var isWhole) = link.Type switch
        {
            "SINGLE_OBJ" => ("SINGLE", rewards is [{ } first, ..] && gift.Draw(first, link.AllowanceRemain)),
            "MULTI_OBJ" => ("MULTIPLE", rewards.All(gift.AddThing)),
            "PINPOINT" => ("PINPOINT", rewards.All(gift.AddPinpoint)),
            _ => ("", false),
        };
        var pieces = gift._rows.Sum(static row => row.IsGems ? 1L : row.Count);
        return isWhole && pieces is > 0 and <= LootOrbInfo.MostPieces ? gift : null;
    }

    /// <summary>The link is spent, so the gift is saved at once.</summary>
    public void Push()
    {
        foreach (var (id, count, isGems) in _rows)
        {
            if (isGems)
                PlayerManager.AddCurrency(CurrencySourceType.IAP, CurrencyType.Gem, count);
            else
                HomeManager.PushOrb(id, count, _nameID, LootOrbQuality.Level3, false);
        }
        PlayerManager.ArchiveSys.OnAutoSaveArchive();
        UIQueueHelper.EnqueueUnasked<RewardConfirmUI>(
            TextId.GiftForYou, TextId.ClaimLinkGift,
            _rows.Select(static row => row.ID).ToArray(), _rows.Select(static row => row.Count).ToArray());
    }

    private static int IdOf(LinkRewardData? reward) =>
        int.TryParse(reward?.Id, CultureInfo.InvariantCulture, out var id) ? id : -1;

    private bool Draw(LinkRewardData reward, int allowance)
    {
        (DrawnID, ClaimCount) = (IdOf(reward), Math.Min(reward.GetCountByProb(), allowance));
        return Add(IdOf(reward), ClaimCount);
    }

    private bool AddThing(LinkRewardData? reward) => Add(IdOf(reward), reward?.Count ?? 0);

    private bool AddPinpoint(LinkRewardData? reward)
    {
        _nameID = TextId.FromCloud;
        if (reward?.Type == "OBJECT")
            return AddThing(reward);
        if (ConfigManager.ChargeReward[IdOf(reward)] is not { } offer)
            return false;
        if (offer.RewardGem > 0)
            _rows.Add((GemID, offer.RewardGem, true));
        return offer.RewardList.All(item => Add(item.ID, item.Count));
    }

    private bool Add(int id, int count)
    {
        _rows.Add((id, count, false));
        return count > 0 && WorldHelper.IsKnownElementOrNpc(id);
    }
}
