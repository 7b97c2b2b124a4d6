namespace UI.Extension;

/// <summary>Catches presses over its rectangle and shows nothing.</summary>
public sealed class UIRaycast : HitArea;
