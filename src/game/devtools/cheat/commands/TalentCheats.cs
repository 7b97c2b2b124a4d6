/*
 * Turns a typed index into a TalentType and hands it, with the value, to one operation of the
 * talent system. The four changes share the check in Change; the reset needs none.
 */
using OrvoGame.Player;
using OrvoGame.Player.Talent;

namespace OrvoGame;

/// <summary>An index that names no talent does nothing.</summary>
internal static class TalentCheats
{
    public static void OnAddTalent(int index, int value) => Change(PlayerManager.TalentSys.AddValue, index, value);

    public static void OnSubTalent(int index, int value) => Change(PlayerManager.TalentSys.SubValue, index, value);

    public static void OnMulTalent(int index, int value) => Change(PlayerManager.TalentSys.MulValue, index, value);

    public static void OnDivTalent(int index, int value) => Change(PlayerManager.TalentSys.DivValue, index, value);

    public static void ResetTalent() => PlayerManager.TalentSys.Reset();

    private static void Change(Action<TalentType, int> change, int index, int value)
    {
        // The range is tested before the cast, which could otherwise cut a large index down to a
        // defined talent: as a byte, 256 would be 0.
        if (index is >= 0 and <= byte.MaxValue && Enum.IsDefined((TalentType)index))
            change((TalentType)index, value);
    }
}
