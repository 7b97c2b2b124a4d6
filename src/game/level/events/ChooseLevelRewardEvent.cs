/*
 * Carries an index and whether it is selected, both fixed at construction.
 */
using OrvoFramework.Core.Event;

namespace OrvoGame.Level;

public sealed class ChooseLevelRewardEvent(int index, bool isSelected) : BaseEvent
{
    public int Index { get; } = index;
    public bool IsSelected { get; } = isSelected;
}
