namespace OrvoGame;

/// <summary>What helps when the start has failed; the loading screen has a line for each.</summary>
public enum StartAdvice
{
    Install,
    Save,
    Version,
}
