/*
 * Reads attributes from a member that may be null, which counts as having none, so callers can
 * chain without a check. GetFirstAttribute builds on GetAttributes and gives null when nothing
 * matches.
 */
using System.Reflection;

namespace OrvoFramework.Extend;

public static class ReflectionExtension
{
    public static IEnumerable<T> GetAttributes<T>(this MemberInfo? member, bool inherit)
        where T : Attribute => member?.GetCustomAttributes<T>(inherit) ?? [];

    public static T? GetFirstAttribute<T>(this MemberInfo? member, bool inherit)
        where T : Attribute => member.GetAttributes<T>(inherit).FirstOrDefault();

    /// <summary>
    /// Checks for presence without creating the attribute objects.
    /// </summary>
    public static bool HasAttribute(this MemberInfo? member, Type attributeType, bool inherit) =>
        member?.IsDefined(attributeType, inherit) ?? false;
}
