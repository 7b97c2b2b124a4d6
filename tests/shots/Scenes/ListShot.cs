namespace Tolvan.Shots;

/// <summary>A list of 200 rows, scrolled to its middle.</summary>
public sealed class ListShot : Shot
{
    public override void Build()
    {
        var list = ListWindow.Open(100);
        list.SetContentAnchoredPosition(list.ContentPosition + new Vector2(0, 60));
    }
}
