namespace Tolvan.Content.Building;

/// <param name="Type">Short class name.</param>
internal readonly record struct ListedAsset(string Type, string Name, bool IsBorrowed);

/// <summary>What the last build knows of a bundle without opening it.</summary>
internal sealed record BundleRecord(string Name, IReadOnlyList<string> Needs, IReadOnlyList<ListedAsset> Assets);

/// <param name="Stamp">Changes with any of its inputs.</param>
internal sealed record FolderRecord(string Folder, string Stamp, IReadOnlyList<BundleRecord> Bundles);
