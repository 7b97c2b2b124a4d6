namespace Http.Data;

/// <summary>A season.</summary>
public sealed class PassData : TermData;
