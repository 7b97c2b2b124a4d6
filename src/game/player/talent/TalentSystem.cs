using OrvoFramework.Core.Event;

namespace OrvoGame.Player.Talent;

/// <summary>Changes talents and tells of it. Factors are ten-thousandths; those below 1 are ignored.</summary>
public sealed class TalentSystem
{
    private readonly TalentInfo _info = PlayerManager.GetTalentInfo();

    public void Reset() => _info.Reset();

    public int GetCountValue(TalentType type) => _info.GetCountValue(type);

    public float GetPercentValue(TalentType type) => _info.GetPercentValue(type);

    public void AddValue(TalentType type, int value) => Change(_info.AddValue, Analyzer.ActBuff.Gain, type, value);

    public void SubValue(TalentType type, int value) => Change(_info.SubValue, Analyzer.ActBuff.Disappear, type, value);

    public void MulValue(TalentType type, int value)
    {
        if (value >= 1)
            Change(_info.MulValue, Analyzer.ActBuff.Gain, type, value);
    }

    public void DivValue(TalentType type, int value)
    {
        if (value >= 1)
            Change(_info.DivValue, Analyzer.ActBuff.Disappear, type, value);
    }

    private static void Change(
        Action<TalentType, int> change, Action<TalentType, int> report, TalentType type, int value)
    {
        change(type, value);
        EventManager.Send(new TalentStateChangedEvent(type));
        report(type, value);
    }
}
