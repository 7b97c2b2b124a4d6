namespace OrvoFramework.Core.Archive;

/// <summary>
/// The records that a save may hold inside others, by full class name. Files name them, but only what
/// stands here is ever made.
/// </summary>
public static class ArchiveRegister
{
    private static readonly Dictionary<string, Func<IArchiveInfo>> Records = [];
    private static readonly Dictionary<Type, string> Names = [];

    public static void Add<T>()
        where T : IArchiveInfo, new()
    {
        var name = typeof(T).FullName!;
        Names[typeof(T)] = name;
        Records[name] = static () => new T();
    }

    internal static IArchiveInfo? Create(string name) => Records.TryGetValue(name, out var create) ? create() : null;

    /// <summary>Refuses what could be written but never read again.</summary>
    internal static string NameOf(Type type) => Names.TryGetValue(type, out var name)
        ? name
        : throw new OrvoException($"{type} is saved inside another record, but not in the archive register");
}
