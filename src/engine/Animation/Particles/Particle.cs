namespace Tolvan.Engine;

/// <summary>One of many; places and speeds are in the space the particles move in.</summary>
internal struct Particle
{
    public Vector2 Place;
    public Vector2 Speed;
    public float Age;
    public float Life;
    public float Size;
    public float Angle;
    public float Turn;
    public float Orbit;
    public float Phase;
    public Color Color;
    public Sprite Sprite;
}
