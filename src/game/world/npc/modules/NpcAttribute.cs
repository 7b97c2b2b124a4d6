/*
 * Works out each attribute from a base value and the modifiers laid over it. Nothing is cached, so
 * CalcFinalValue walks the list at each call. Modifiers of different attributes share that list
 * and are told apart by Index. Setting, applying and restoring go through Change, which compares
 * the final value before and after and can send an event.
 */
using OrvoFramework.Core.Event;

namespace OrvoGame.World.Npc;

/// <summary>Its numbers as the table gives them, and what changes them for a time.</summary>
/// <param name="values">By <see cref="NpcAttrIndex"/>.</param>
public sealed class NpcAttribute(BaseNpc master, float[] values)
{
    private readonly List<NpcAttrModifyInfo> _modifiers = [];

    public float CalcFinalValue(NpcAttrIndex index)
    {
        var (value, percent) = (values[(int)index], 1f);
        // A value of 10 with the modifiers (+5, factor 2) and (+1, factor 1.5) gives (10 + 5 + 1)
        // * 3 = 48, in whatever order they were applied.
        foreach (var modifier in _modifiers)
            if (modifier.Index == index)
                (value, percent) = (value + modifier.Base, percent * modifier.Percent);
        return value * percent;
    }

    public void SetValue(NpcAttrIndex index, float value, bool notify) =>
        Change(index, notify, () => values[(int)index] = value);

    /// <summary>
    /// Adds to the base value and not to the final one, so the modifiers act on the sum.
    /// </summary>
    public void AddValue(NpcAttrIndex index, float value, bool notify) =>
        SetValue(index, values[(int)index] + value, notify);

    public void ApplyPercent(NpcAttrIndex index, float factor, bool notify) =>
        ApplyModify(new(index, factor, 0), notify);

    public void ApplyBase(NpcAttrIndex index, float amount, bool notify) => ApplyModify(new(index, 1, amount), notify);

    /// <summary>
    /// To end it, pass an equal record to RestoreModify: records compare by value, so of two alike
    /// it takes out one.
    /// </summary>
    public void ApplyModify(NpcAttrModifyInfo info, bool notify) =>
        Change(info.Index, notify, () => _modifiers.Add(info));

    /// <summary>Ends one that was applied.</summary>
    public void RestoreModify(NpcAttrModifyInfo info, bool notify) =>
        Change(info.Index, notify, () => _modifiers.Remove(info));

    public void ResetModify(NpcAttrIndex index, bool notify) =>
        Change(index, notify, () => _modifiers.RemoveAll(info => info.Index == index));

    private void Change(NpcAttrIndex index, bool notify, Action change)
    {
        var oldValue = CalcFinalValue(index);
        change();
        var newValue = CalcFinalValue(index);
        // Silent when the final value stays the same, as when an amount is added under a factor of
        // 0.
        if (notify && !Scalar.IsNear(oldValue, newValue))
            EventManager.SendGuarded(new NpcAttrChangedEvent(master, index, oldValue, newValue));
    }
}
