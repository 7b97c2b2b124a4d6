namespace Tolvan.Engine;

/// <summary>Clips everything below its object to its rectangle; masks inside masks intersect.</summary>
public sealed class Mask : Component
{
    protected override void OnCreate()
    {
        Object.AddRect();
        DrawScope.Of(Object).Mask = this;
    }

    protected override void OnEnable() => Host.Drawing.NoteBelow(Object);

    protected override void OnDisable() => Host.Drawing.NoteBelow(Object);

    protected override void OnDestroy() => DrawScope.Of(Object).Mask = null;
}
