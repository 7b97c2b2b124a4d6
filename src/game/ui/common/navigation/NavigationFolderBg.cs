namespace OrvoGame.UI;

/// <summary>Keeps the folder's background as high as its open part.</summary>
public sealed class NavigationFolderBg : Component, IFrameHook
{
    private const float Width = 88;

    /// <summary>The room of the fold button.</summary>
    private const float Foot = 88;

    private float _hValue = 1;

    /// <summary>As high as the open folder's entries.</summary>
    public RectPlacement Reference { get; set; } = null!;

    public RectPlacement Target { get; set; } = null!;

    public float MinHeight { get; set; }

    /// <summary>How far the folder is open, 0..1.</summary>
    public float HValue
    {
        get => _hValue;
        set => _hValue = Math.Clamp(value, 0, 1);
    }

    public void OnFrame() => UpdateSize();

    public void UpdateSize()
    {
        var height = Math.Max(MinHeight, MinHeight + (Reference.Size.Y - MinHeight) * _hValue) + Foot;
        var size = new Vector2(Width, height);
        if (Target.Size != size)
            Target.Size = size;
    }
}
