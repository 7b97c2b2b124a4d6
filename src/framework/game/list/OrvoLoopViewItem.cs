namespace OrvoFramework.Extend;

/// <summary>A row of a list as its window made it.</summary>
public class OrvoLoopViewItem(SceneObject obj, object? param)
{
    public SceneObject Obj { get; } = obj;

    /// <summary>Whatever the window wants back, such as the row's view.</summary>
    public object? Param { get; } = param;
}
