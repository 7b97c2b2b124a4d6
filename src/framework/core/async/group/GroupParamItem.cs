/*
 * A step that hands its function a parameter besides itself.
 */
namespace OrvoFramework.Core.Async.Group;

public sealed class GroupParamItem<T>(GroupEntity? master, Action<GroupItem, T>? func, T param)
    : GroupItem(master, null)
{
    public override void Execute() => func?.Invoke(this, param);
}
