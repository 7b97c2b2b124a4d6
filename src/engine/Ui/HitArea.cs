namespace Tolvan.Engine;

/// <summary>Draws nothing, but takes presses over its rectangle.</summary>
public class HitArea : Graphic
{
    protected internal override void Build(Geometry geometry)
    {
    }
}
