/*
 * Registers itself in its object's DrawScope, where draw items find it on their way up the tree.
 * They multiply the alphas of enabled groups, so 0.5 inside 0.5 gives 0.25; changes here make them
 * read again.
 */
namespace Tolvan.Engine;

/// <summary>Fades everything below its object, whatever its order or canvas.</summary>
public sealed class CanvasGroup : Component
{
    private float _alpha = 1;

    public float Alpha
    {
        get => _alpha;
        set
        {
            if (_alpha == value)
                return;
            _alpha = value;
            Host.Drawing.NoteBelow(Object);
        }
    }

    protected override void OnCreate() => DrawScope.Of(Object).Group = this;

    protected override void OnEnable() => Host.Drawing.NoteBelow(Object);

    protected override void OnDisable() => Host.Drawing.NoteBelow(Object);

    protected override void OnDestroy() => DrawScope.Of(Object).Group = null;
}
