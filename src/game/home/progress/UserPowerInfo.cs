using OrvoFramework.Core.Archive;
using OrvoFramework.Core.Event;
using OrvoGame.Config;
using OrvoGame.Helper;

namespace OrvoGame.Home;

/// <summary>The energy that levels cost. It comes back by itself, up to a limit.</summary>
public sealed class UserPowerInfo : IArchiveInfo
{
    public int Power { get; private set; } = ConfigManager.CoreData.userPowerFirst;

    /// <summary>Seconds towards the next point.</summary>
    public int Time { get; private set; }

    /// <summary>Up to the limit.</summary>
    public int Missing => Math.Max(Limit - Power, 0);

    /// <summary>In gems, for all that is missing.</summary>
    public int RefillPrice => Missing * ConfigManager.CoreData.gemCostPerUserPower;

    private static int Limit => TalentHelper.CalculateUserPowerLimit();

    private static int Period => TalentHelper.CalculateUserPowerTime();

    public bool IsLimit() => Power >= Limit;

    public int GetRemainTime() => Math.Clamp(Period - Time, 0, Period);

    public int GetMaxPowerRemainTime() => Period * (Limit - Power) - Time;

    public void TickSec(int sec)
    {
        if (IsLimit())
            return;
        var (points, rest) = Math.DivRem((long)Time + sec, Period);
        Time = (int)rest;
        AddPower((int)Math.Min(points, Limit));
    }

    /// <summary>Up to the limit; energy above it stays as it is.</summary>
    public void AddPower(int value)
    {
        if (!IsLimit() && value != 0)
            Gain((int)Math.Clamp((long)Power + value, 0, Limit));
    }

    /// <summary>Also beyond the limit.</summary>
    public void AddPowerAbsolute(int value)
    {
        if (value != 0)
            Gain(Power + value);
    }

    public void CostPower(int value) => Change(Math.Max(Power - Math.Max(value, 0), 0));

    /// <summary>Adds, heeding neither limit nor clock.</summary>
    public void SetPower(int value) => Change(Power + value);

    public void Encode(ArchiveEncoder encoder)
    {
        encoder.Write("Power", Power);
        encoder.WriteMinor("Time", Time);
    }

    public void Decode(ArchiveDecoder decoder)
    {
        Power = decoder.Read("Power", Power);
        Time = decoder.Read("Time", Time);
    }

    private void Gain(int power)
    {
        if (power >= Limit)
            Time = 0;
        Change(power);
    }

    private void Change(int power)
    {
        Power = power;
        EventManager.SendGuarded<UserPowerChangedEvent>();
    }
}
