namespace Tolvan.Engine;

/// <summary>
/// What is there before the game: the camera in its rig, and the root canvas with its layers for windows.
/// </summary>
public static class StartScene
{
    private const float CameraDepth = -200;

    public static void Open()
    {
        var rig = new SceneObject("Camera Rig") { LocalPosition = new Vector3(0, 0, CameraDepth) };
        new SceneObject("Camera", rig).Add<Camera>();
        var windows = AddArea("UI", CanvasScaler.CreateRoot().Object);
        AddArea("Canvas-Bottom", windows);
        AddArea("Canvas-Normal", windows);
        AddArea("Canvas-Top", windows);
    }

    private static SceneObject AddArea(string name, SceneObject parent)
    {
        var area = new SceneObject(name, parent);
        area.AddRect().Stretch();
        return area;
    }
}
