using OrvoFramework.Core.Event;
using OrvoGame.Data.Instruction;

namespace OrvoGame.Player;

/// <summary>Opens a feature, or has something done once in the camp.</summary>
public sealed class InstructionEvent(InstructionActionType actionType, params object[]? paramList) : BaseEvent
{
    public InstructionActionType ActionType { get; } = actionType;

    public int GetCount() => paramList?.Length ?? 0;

    public T GetParam<T>(int index, T defaultValue) => index < GetCount() ? (T)paramList![index] : defaultValue;
}
