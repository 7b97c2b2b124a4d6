/*
 * Keeps its own copy of the quads last given to Show, and Build writes them into the geometry.
 * Show places the object on each call, but marks a change only when the quads differ.
 */
namespace Tolvan.Engine;

/// <summary>Shows the painted windows over everything else.</summary>
internal sealed class GuiPicture : Renderer
{
    private readonly List<Quad> _shown = [];

    public static GuiPicture Create(CanvasScaler canvas)
    {
        var picture = new SceneObject("Developer GUI", canvas.Object).Add<GuiPicture>();
        picture.SortingOrder = int.MaxValue;
        return picture;
    }

    /// <summary>Quads in pixels from the top left of the screen, y up.</summary>
    public void Show(List<Quad> quads)
    {
        // Undoes the canvas scale, so that a local unit is one pixel.
        var scale = 1 / Host.RootCanvas!.ScaleFactor;
        Object.LocalScale = new Vector3(scale, scale, 1);
        // Moves the origin from the middle of the screen to its top left corner.
        Object.LocalPosition = new Vector3(-Host.Screen.Width * scale / 2, Host.Screen.Height * scale / 2, 0);
        if (_shown.SequenceEqual(quads))
            return;
        _shown.Clear();
        _shown.AddRange(quads);
        MarkChanged();
    }

    protected internal override void Build(Geometry geometry)
    {
        foreach (var quad in _shown)
            geometry.Add(quad);
    }
}
