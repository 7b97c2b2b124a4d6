/*
 * Stores one integer per talent, indexed by the number of its TalentType: a plain sum for additive
 * types, ten-thousandths for factors. The array is saved as it stands, so reordering the enum
 * would hand saved values to other talents.
 */
using OrvoFramework.Core.Archive;
using OrvoGame.Helper;

namespace OrvoGame.Player.Talent;

public sealed class TalentInfo : IArchiveInfo
{
    /// <summary>The stored form of 100 %.</summary>
    private const int One = 10000;

    private int[] _values = NewValues();

    public void Reset() => _values = NewValues();

    public int GetCountValue(TalentType type) => _values[(int)type];

    public float GetPercentValue(TalentType type) => _values[(int)type] / (float)One;

    public void AddValue(TalentType type, int value) => _values[(int)type] += value;

    public void SubValue(TalentType type, int value) => _values[(int)type] -= value;

    /// <summary>
    /// A stored 15000 multiplied by 15000 gives 1.5 * 15000 = 22500.
    /// </summary>
    public void MulValue(TalentType type, int value) => _values[(int)type] = (int)(GetPercentValue(type) * value);

    /// <summary>
    /// Fractions are cut: 10001 times 1.5 is stored as 15001, which divides back to 10000.
    /// </summary>
    public void DivValue(TalentType type, int value) =>
        _values[(int)type] = (int)(_values[(int)type] / (value / (float)One));

    public void Encode(ArchiveEncoder encoder) => encoder.WriteArray("_values", _values);

    public void Decode(ArchiveDecoder decoder) => _values = decoder.ReadArray("_values", _values);

    private static int[] NewValues() =>
        Array.ConvertAll(Enum.GetValues<TalentType>(), static type => TalentHelper.IsAddTalentType(type) ? 0 : One);
}
