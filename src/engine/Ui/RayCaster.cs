namespace Tolvan.Engine;

/// <summary>Lets pointers hit the widgets that the canvas on its object draws. A nested canvas needs its own.</summary>
public sealed class RayCaster : Component;
