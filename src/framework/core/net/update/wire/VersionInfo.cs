using System.Globalization;

namespace OrvoFramework.AppUpdate;

/// <summary>The version of the downloadable resources, like 1.0.2.7.</summary>
public readonly record struct VersionInfo(int Major, int Minor, int Build, int Revison)
{
    public bool IsValid => Major != -1;

    /// <summary>What follows the fourth number is ignored.</summary>
    public static VersionInfo Parse(string text) =>
        text.Split('.') is [var first, var second, var third, var fourth, ..]
        && int.TryParse(first, CultureInfo.InvariantCulture, out var major)
        && int.TryParse(second, CultureInfo.InvariantCulture, out var minor)
        && int.TryParse(third, CultureInfo.InvariantCulture, out var build)
        && int.TryParse(fourth, CultureInfo.InvariantCulture, out var revison)
            ? new(major, minor, build, revison)
            : new(-1, 0, 0, 0);

    public override string ToString() => $"{Major}.{Minor}.{Build}.{Revison}";
}
