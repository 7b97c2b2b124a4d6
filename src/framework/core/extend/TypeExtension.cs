/*
 * Builds readable type names for messages and generated text by recursing through the generic
 * arguments.
 */
using System.Diagnostics.CodeAnalysis;

namespace OrvoFramework.Extend;

public static class TypeExtension
{
    /// <summary>The name as it stands in code, without namespaces: BaseCfg&lt;ElementCfgLine&gt;.</summary>
    [return: NotNullIfNotNull(nameof(type))]
    public static string? GetSimpleName(this Type? type)
    {
        if (type is not { IsGenericType: true })
            return type?.Name;
        // Such a type carries the outer type's arguments while its own name may have no backquote,
        // so the cut below would fail.
        if (type.DeclaringType is { IsGenericType: true })
            throw new NotImplementedException($"{type} is nested in a generic type");
        var name = type.Name[..type.Name.IndexOf('`')];
        return $"{name}<{string.Join(", ", type.GetGenericArguments().Select(GetSimpleName))}>";
    }
}
