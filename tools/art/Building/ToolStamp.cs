using System.Reflection;

namespace Tolvan.Content.Building;

internal static class ToolStamp
{
    /// <summary>Changes with the sources of the tool that the type belongs to.</summary>
    public static string Of(Type type) =>
        type.Assembly.GetCustomAttribute<AssemblyInformationalVersionAttribute>()!.InformationalVersion;
}
