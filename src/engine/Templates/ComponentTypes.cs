using System.Reflection;

namespace Tolvan.Engine;

/// <summary>Component classes by short name, as templates and lookups write them.</summary>
public static class ComponentTypes
{
    private static readonly HashSet<Assembly> Known = [];
    private static readonly Dictionary<string, Type> ByName = new(StringComparer.OrdinalIgnoreCase);

    static ComponentTypes() => Register(typeof(Component).Assembly);

    /// <summary>Each layer makes its own components known once.</summary>
    public static void Register(Assembly assembly)
    {
        if (!Known.Add(assembly))
            return;
        foreach (var type in assembly.GetTypes())
            if (type is { IsAbstract: false, IsGenericType: false, IsNested: false }
                && type.IsSubclassOf(typeof(Component)))
                ByName.Add(type.Name, type);
    }

    public static IEnumerable<string> Names => ByName.Keys;

    public static Type? Find(string name) => ByName.GetValueOrDefault(name);
}
