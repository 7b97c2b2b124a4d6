/*
 * Collects the concrete subclasses of Shot in this assembly by reflection, so a new sheet needs no
 * entry here; names are matched without regard to case.
 */
namespace Tolvan.Shots;

/// <summary>The sheets, by name.</summary>
internal static class SheetShots
{
    public static readonly IReadOnlyDictionary<string, Type> All = typeof(Shot).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(Shot)) && !type.IsAbstract)
        .OrderBy(type => type.Name)
        .ToDictionary(type => type.Name, StringComparer.OrdinalIgnoreCase);

    /// <summary>
    /// The type needs a public constructor without parameters.
    /// </summary>
    public static Shot Make(Type type) => (Shot)Activator.CreateInstance(type)!;
}
