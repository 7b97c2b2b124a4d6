namespace OrvoFramework.AppUpdate;

/// <param name="ResUrl">Where the server lists its patches.</param>
public sealed record ResVersionInfo(string ResUrl, VersionInfo Version);
