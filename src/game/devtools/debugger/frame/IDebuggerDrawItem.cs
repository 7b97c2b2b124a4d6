namespace OrvoFramework.Extend.Debug;

/// <summary>A page of the overlay, or a group of pages.</summary>
public interface IDebuggerDrawItem
{
    string Name { get; set; }

    void Enter();

    void Exit();

    void Draw();
}
