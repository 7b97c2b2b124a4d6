using OrvoFramework.Helper;
using OrvoGame.Player;
using OrvoGame.Player.Pass;

namespace OrvoGame.UI.Pass;

/// <summary>One tab of the pass window. Only the one that is shown is ticked and refreshed.</summary>
internal abstract class PassUIPage(SceneObject root)
{
    public SceneObject Transform => root;

    protected static PassSystem Pass => PlayerManager.PassSys;

    public virtual void Enter() => UIHelper.SetActive(root, "Content", true);

    public void Exit() => UIHelper.SetActive(root, "Content", false);

    public abstract void Refresh();

    public abstract void Tick(float deltaTime);

    public abstract int RedDotCount();
}
