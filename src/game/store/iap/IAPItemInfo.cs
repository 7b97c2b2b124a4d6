/*
 * Records how often a store item was bought and how many purchases are left. IAPMonthItemInfo
 * extends each step and calls the base first.
 */
using OrvoFramework.Core.Archive;
using OrvoGame.Config.IAP;

namespace OrvoGame.Player.IAP;

public class IAPItemInfo : IArchiveInfo
{
    public int ID { get; set; }
    public int BuyCount { get; set; }

    /// <summary>Purchases left; -1 for no end.</summary>
    public int Balance { get; set; }

    public virtual void OnBuy()
    {
        BuyCount++;
        // Only a positive balance shrinks: 2 becomes 1 and then 0, while -1 stays -1 and so never
        // runs out.
        if (Balance > 0)
            Balance--;
    }

    public virtual void OnReset(ChargeRewardCfgLine row) => (ID, BuyCount, Balance) = (row.ID, 0, row.BuyTimes);

    public virtual void Encode(ArchiveEncoder encoder)
    {
        encoder.Write("ID", ID);
        encoder.Write("BuyCount", BuyCount);
        encoder.Write("Balance", Balance);
    }

    public virtual void Decode(ArchiveDecoder decoder)
    {
        ID = decoder.Read("ID", ID);
        BuyCount = decoder.Read("BuyCount", BuyCount);
        Balance = decoder.Read("Balance", Balance);
    }
}
