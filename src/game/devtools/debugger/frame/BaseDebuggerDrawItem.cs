/*
 * Gives pages an empty Enter, Exit and Dispose, so that only Draw must be written; a group sets
 * Name when it registers the page.
 */
namespace OrvoFramework.Extend.Debug;

public abstract class BaseDebuggerDrawItem : IDebuggerDrawItem, IDisposable
{
    public string Name { get; set; } = "";

    protected static Gui Gui => Host.Gui;

    public virtual void Enter()
    {
    }

    public virtual void Exit()
    {
    }

    public virtual void Dispose()
    {
    }

    public abstract void Draw();
}
