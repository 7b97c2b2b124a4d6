namespace OrvoGame.UI;

/// <summary>How words that appear on the map get along with those that are there.</summary>
public enum WordsKind : byte
{
    /// <summary>They go to the nearest free place.</summary>
    Text,

    /// <summary>As text, but gone where anything else comes.</summary>
    Number,

    /// <summary>
    /// It stands still, and makes way upwards or aside; down onto the thing only where nothing else is free.
    /// </summary>
    Cheer,
}
