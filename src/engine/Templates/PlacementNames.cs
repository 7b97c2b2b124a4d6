namespace Tolvan.Engine;

/// <summary>The attributes that place an object; every element has them.</summary>
public static class PlacementNames
{
    private static readonly string[] OfRectangles =
        ["size", "width", "height", "left", "right", "top", "bottom", "fill", "anchor", "pivot", "free"];

    private static readonly string[] All = [.. OfRectangles, "at", "scale", "angle", "depth"];

    public static bool Contains(string attribute) => All.Contains(attribute, StringComparer.OrdinalIgnoreCase);

    /// <summary>Whether one of them makes the object a rectangle.</summary>
    internal static bool MakeRectangle(TemplateNode node) => Array.Exists(OfRectangles, name => node[name] is not null);
}
