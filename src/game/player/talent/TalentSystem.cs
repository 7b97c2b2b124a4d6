/*
 * Combines the player's saved talents with a second, unsaved set that lasts for a season. Reads
 * merge both sets, while the plain changes touch only the saved one. Changes go through one helper
 * that alters the value, sends the event and then reports to analytics.
 */
using OrvoFramework.Core.Event;
using OrvoGame.Helper;

namespace OrvoGame.Player.Talent;

/// <summary>Changes talents and tells of it. Factors are ten-thousandths; those below 1 are ignored.</summary>
public sealed class TalentSystem
{
    private readonly TalentInfo _info = PlayerManager.GetTalentInfo();

    /// <summary>Kept apart and never saved: dividing them out again would wear the saved values down.</summary>
    private readonly TalentInfo _season = new();
    private readonly List<(TalentType Type, int Value)> _seasonGifts = [];

    public void Reset() => _info.Reset();

    /// <summary>
    /// Both sets start at 0 for counts and at 1.0 for factors, so an unused season changes nothing.
    /// </summary>
    public int GetCountValue(TalentType type) => _info.GetCountValue(type) + _season.GetCountValue(type);

    public float GetPercentValue(TalentType type) => _info.GetPercentValue(type) * _season.GetPercentValue(type);

    public void AddValue(TalentType type, int value) => Change(_info.AddValue, Analyzer.ActBuff.Gain, type, value);

    public void SubValue(TalentType type, int value) => Change(_info.SubValue, Analyzer.ActBuff.Disappear, type, value);

    public void MulValue(TalentType type, int value)
    {
        // A factor of 0 would store 0, which no later division could raise again.
        if (value >= 1)
            Change(_info.MulValue, Analyzer.ActBuff.Gain, type, value);
    }

    public void DivValue(TalentType type, int value)
    {
        if (value >= 1)
            Change(_info.DivValue, Analyzer.ActBuff.Disappear, type, value);
    }

    /// <summary>It holds until <see cref="ClearSeason"/>.</summary>
    public void AddForSeason(TalentType type, int value)
    {
        // Remembered so that ClearSeason can announce and report each gift.
        _seasonGifts.Add((type, value));
        Change(
            TalentHelper.IsAddTalentType(type) ? _season.AddValue : _season.MulValue, Analyzer.ActBuff.Gain, type,
            value);
    }

    public void ClearSeason()
    {
        // Emptied before the events go out, so listeners already read values without the season.
        _season.Reset();
        foreach (var (type, value) in _seasonGifts)
        {
            EventManager.SendGuarded(new TalentStateChangedEvent(type));
            Analyzer.ActBuff.Disappear(type, value);
        }
        _seasonGifts.Clear();
    }

    private static void Change(
        Action<TalentType, int> change, Action<TalentType, int> report, TalentType type, int value)
    {
        // The value changes first, so listeners to the event read the new one.
        change(type, value);
        EventManager.SendGuarded(new TalentStateChangedEvent(type));
        report(type, value);
    }
}
