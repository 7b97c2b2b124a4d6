/*
 * Builds the navigation entries when the window opens, checks them once, ticks them while it is
 * open and disposes them when it closes. The folder's dot is not driven by events: each tick
 * derives it anew from the nodes. The camp level is written on opening and again when a fog unlock
 * ends or a world loads.
 */
using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.World;

namespace OrvoGame.UI;

/// <summary>The buttons around the edge of the screen. It stays through every change of world.</summary>
public sealed class NavigationUI() : BaseUI(UIDepthMode.Normal, 5)
{
    private List<NavigationBaseNode> _nodes = [];
    private SceneObject _folderDot = null!;

    public Vector3 GetCampNodePosition() => FindChild("NavCamp")!.Position;

    public void PlayCampShake() => ExecuteMotion("NavCamp", MiscHelper.CreateUIQuickShakeMotion());

    protected override void OnOpen(object?[] paramsList)
    {
        _folderDot = FindChild("Folder/RedDot")!;
        _nodes = new NavigationEntries(UITransform).Nodes;
        // A check can send NavigationVisibleChangeEvent, so the nodes are all built before the
        // first check runs.
        _nodes.ForEach(static node => node.Check());
        ShowCampLevel();
        Listen<UnlockFogChunkEndEvent>(ShowCampLevel);
        Listen<LoadWorldEvent>(ShowCampLevel);
    }

    protected override void OnClose()
    {
        _nodes.ForEach(static node => node.Dispose());
        _nodes.Clear();
    }

    protected override void OnTick(float deltaTime)
    {
        var isLit = false;
        foreach (var node in _nodes)
        {
            node.OnTick(deltaTime);
            isLit |= node is NavigationNormalNode { LightsFolder: true };
        }
        if (isLit != _folderDot.ActiveSelf)
            _folderDot.SetActive(isLit);
    }

    private void ShowCampLevel()
    {
        SetActive("HeadUI/Level", WorldHelper.IsCampWorld());
        if (WorldHelper.IsCampWorld())
            this.SetText("HeadUI/Level/Text", $"{WorldManager.GetWorld()!.GetFogLayer()!.GetUnlockChunkCount()}");
    }
}
