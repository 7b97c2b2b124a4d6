using System.Globalization;

namespace OrvoGame.Player;

public static class VersionHelper
{
    /// <summary>"1.5.2" is 1005002; what is no such text is 0, older than every version.</summary>
    public static int VersionCodeToNumber(string? version) =>
        version?.Split('.') is [var first, var second, var third]
        && int.TryParse(first, CultureInfo.InvariantCulture, out var major)
        && int.TryParse(second, CultureInfo.InvariantCulture, out var minor)
        && int.TryParse(third, CultureInfo.InvariantCulture, out var patch)
            ? major * 1_000_000 + minor * 1000 + patch
            : 0;
}
