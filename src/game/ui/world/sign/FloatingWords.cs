namespace OrvoGame.UI;

/// <summary>Words that float up from the map for a moment.</summary>
/// <param name="Way">All that they cover until they are gone.</param>
/// <param name="Rise">0 for a cheer, which pops up to its place and stays there.</param>
internal sealed record FloatingWords(SceneObject Words, Rect Way, float Rise, double Start, WordsKind Kind)
{
    /// <summary>Then they fade.</summary>
    private const float Life = 1.4f;

    /// <summary>In map units a second.</summary>
    private const float Speed = 0.5f;

    public bool IsOver => !Words.Exists() || Words.IsDoomed || Host.Clock.Time - Start > Life;

    /// <summary>
    /// What the whole way of further words may not touch. As all rise alike, only how far two are apart at their
    /// meeting matters: that may be a rectangle of less than no height.
    /// </summary>
    public Rect AreaFor(float rise)
    {
        if (Rise == 0)
            return Way;
        var risen = Speed * (float)(Host.Clock.Time - Start);
        return Way with { Y = Way.Y + risen + rise, Height = Way.Height - Rise - rise };
    }

    public void Hide()
    {
        var parts = new List<Graphic>();
        Words.GetAll(parts);
        foreach (var part in parts)
            part.Enabled = false;
    }
}
