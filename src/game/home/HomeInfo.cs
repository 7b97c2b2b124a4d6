/*
 * Holds the saved progress of the camp: power and stars, the day, the bought areas and one record
 * for each feature. HomeManager takes it from the player's save and gives the rest of the game its
 * access. Outside Decode, the two totals change only through their Add methods, which store, then
 * send an event, then report. Encode and Decode have to name the same keys.
 */
using OrvoFramework.Core.Archive;
using OrvoFramework.Core.Event;
using OrvoGame.Home.Chain;
using OrvoGame.Home.Daily;
using OrvoGame.Home.Mail;
using OrvoGame.Home.PiggyBank;
using OrvoGame.Player.IAP;
using OrvoGame.World;

namespace OrvoGame.Home;

public sealed class HomeInfo : IArchiveInfo
{
    /// <summary>Of the workers and things that the player has now.</summary>
    public int DragonPower { get; private set; }
    public int StarCount { get; private set; }

    /// <summary>The last day whose beginning was announced.</summary>
    public int CurrentDay { get; set; } = -1;
    public UserPowerInfo UserPower { get; private set; } = new();
    public KeyInfo Key { get; private set; } = new();
    public OtherInfo Other { get; private set; } = new();
    public WorldInfo MainWorldInfo { get; private set; } = new();
    public ChainInfo Chain { get; private set; } = new();
    public DailyInfo Daily { get; private set; } = new();
    public PiggyBankInfo PiggyBank { get; private set; } = new();
    public QuestInfo Quest { get; private set; } = new();
    public MailInfo Mail { get; private set; } = new();

    /// <summary>The fog values of the areas that were bought.</summary>
    public List<int> PaidFogChunks { get; } = [];

    public void AddDragonPower(int value)
    {
        var origin = DragonPower;
        DragonPower += value;
        // Sent after the total is stored, because listeners such as ItemOperateGuideManager ask
        // HomeManager for it again. Adding 5 to 10 sends 10 and 15.
        EventManager.SendGuarded(new DragonPowerChangedEvent(origin, DragonPower));
        Analyzer.ActScore.PowerGain(value);
    }

    public void AddStarCount(int value, Configure.Key.From from)
    {
        StarCount += value;
        // Carries no amount, so a listener has to read StarCount, which must be up to date by now.
        EventManager.SendGuarded<StarCountChangedEvent>();
        Analyzer.ActScore.StarGain(value, from);
    }

    /// <summary>
    /// Takes the fog value and not the ChargeID. A value added twice does no harm to
    /// IsPaidFogChunk, which only asks whether it is there.
    /// </summary>
    public void AddPaidChunk(int fogValue) => PaidFogChunks.Add(fogValue);

    /// <summary>True when it was one of the paid areas.</summary>
    public bool OnIAPPurchase(IAPDeliveryEvent evt)
    {
        // The table is keyed by fog value, so the purchase is searched for by its ChargeID and the
        // first match wins. False lets HomeManager offer the same event to the daily charge.
        foreach (var (fogValue, area) in Configure.World.FogPaidInfo)
        {
            if (area.ChargeID != evt.ChargeID)
                continue;
            AddPaidChunk(fogValue);
            return true;
        }
        return false;
    }

    public void Encode(ArchiveEncoder encoder)
    {
        encoder.Write("DragonPower", DragonPower);
        encoder.Write("StarCount", StarCount);
        encoder.Write("CurrentDay", CurrentDay);
        encoder.WriteSub("UserPower", UserPower);
        encoder.WriteSub("Key", Key);
        encoder.WriteSub("Other", Other);
        encoder.WriteSub("MainWorldInfo", MainWorldInfo);
        encoder.WriteSub("Chain", Chain);
        encoder.WriteSub("Daily", Daily);
        encoder.WriteSub("PiggyBank", PiggyBank);
        encoder.WriteSub("Quest", Quest);
        encoder.WriteSub("Mail", Mail);
        encoder.WriteArray("PaidFogChunks", PaidFogChunks.ToArray());
    }

    public void Decode(ArchiveDecoder decoder)
    {
        DragonPower = decoder.Read("DragonPower", DragonPower);
        StarCount = decoder.Read("StarCount", StarCount);
        CurrentDay = decoder.Read("CurrentDay", CurrentDay);
        // The record read takes the place of the one here, so a reference fetched before Decode no
        // longer leads to what gets saved.
        UserPower = decoder.ReadSub<UserPowerInfo>("UserPower");
        Key = decoder.ReadSub<KeyInfo>("Key");
        Other = decoder.ReadSub<OtherInfo>("Other");
        MainWorldInfo = decoder.ReadSub<WorldInfo>("MainWorldInfo");
        Chain = decoder.ReadSub<ChainInfo>("Chain");
        Daily = decoder.ReadSub<DailyInfo>("Daily");
        PiggyBank = decoder.ReadSub<PiggyBankInfo>("PiggyBank");
        Quest = decoder.ReadSub<QuestInfo>("Quest");
        Mail = decoder.ReadSub<MailInfo>("Mail");
        // Adds to the list, which has no setter. Decode therefore expects a fresh HomeInfo; a
        // second run would enter each area again.
        PaidFogChunks.AddRange(decoder.ReadArray<int>("PaidFogChunks", []));
    }
}
