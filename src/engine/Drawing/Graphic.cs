namespace Tolvan.Engine;

/// <summary>A drawable widget; drawn with its canvas, in tree order.</summary>
public abstract class Graphic : Drawable
{
    /// <summary>Takes presses, also where it draws nothing.</summary>
    public bool IsHitTarget { get; set; } = true;

    public RectPlacement Rect => Object.AddRect();

    public override void OnPlacementChanged() => Host.Drawing.NoteMove(this);

    protected override void OnEnable() => Host.Drawing.Add(this);

    protected override void OnDisable() => Host.Drawing.Remove(this);

    protected override void MarkChanged() => Host.Drawing.NoteLook(this);
}
