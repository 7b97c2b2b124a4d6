using System.Globalization;

namespace OrvoFramework.AppUpdate;

public sealed class ResPatchInfoList
{
    public List<ResPatchInfo> PatchList { get; } = [];

    public void AddPatch(string from, string to, string patchUrl, string md5, string size) => PatchList.Add(new(
        VersionInfo.Parse(from), VersionInfo.Parse(to), patchUrl, md5, long.Parse(size, CultureInfo.InvariantCulture)));

    /// <summary>The first that leads away from it.</summary>
    public ResPatchInfo? GetPatchWithVersion(VersionInfo version) => PatchList.Find(patch => patch.From == version);
}
