namespace OrvoGame.UI;

/// <summary>On what lies over the map all the time: no sign shows half under it.</summary>
public sealed class HudCover : Component
{
    /// <summary>In the world.</summary>
    public Rect Area => Object.Rect!.Bounds.Transform(Object.WorldMatrix);

    protected override void OnEnable() => MapSigns.Current?.Add(this);

    protected override void OnDisable() => MapSigns.Current?.Remove(this);
}
