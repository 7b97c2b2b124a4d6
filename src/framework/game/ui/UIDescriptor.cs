namespace OrvoFramework.Game;

/// <summary>What a window class is opened with.</summary>
/// <param name="Uri">The layout.</param>
/// <param name="OpenMore">Several windows of the class may be open at once.</param>
/// <param name="Cached">A closed window's layout is kept for the next one.</param>
/// <param name="IsPermanent">The back key leaves it alone.</param>
public sealed record UIDescriptor(AssetUri Uri, bool OpenMore, bool Cached, bool IsPermanent = false);
