using System.Text;
using System.Xml;
using System.Xml.Linq;
using OrvoFramework.Core.Log;

namespace OrvoFramework.AppUpdate;

/// <summary>The updater's files.</summary>
public static class UpdateTool
{
    public const string VersionInfoName = "res_ver.xml";

    private const string VersionTag = "res_patch_ver";

    public static string DataPath => Host.Setup.Folders.Persistent;

    public static string VersionInfoPath => DataPath + "/" + VersionInfoName;

    public static string ServerVersionInfoPath => DataPath + "/server_res.xml";

    /// <summary>None when it can't be read.</summary>
    public static ResVersionInfo? GetResVersionInfo() => Try(static () =>
    {
        if (!File.Exists(VersionInfoPath))
            CopyResVersionInfoToDoc();
        var root = Load(VersionInfoPath, "res_info");
        var version = VersionInfo.Parse(Child(root, VersionTag).Value);
        return version.IsValid ? new ResVersionInfo(TextOf(root, "ver_url"), version) : null;
    });

    /// <summary>None when any of it can't be read.</summary>
    public static ResPatchInfoList? GetResPatchInfoList() => Try(static () =>
    {
        var list = new ResPatchInfoList();
        foreach (var row in Load(ServerVersionInfoPath, "server_res_info").Elements(VersionTag))
            list.AddPatch(
                TextOf(row, "from"), TextOf(row, "to"), TextOf(row, "patch"), TextOf(row, "md5"), TextOf(row, "size"));
        return list;
    });

    public static void UpdateResVersionInfo(VersionInfo version)
    {
        if (!File.Exists(VersionInfoPath))
            return;
        var root = Load(VersionInfoPath, "res_info");
        Child(root, VersionTag).Value = version.ToString();
        AtomicFile.Write(VersionInfoPath, Encoding.UTF8.GetBytes(root.ToString()));
    }

    public static void CopyResVersionInfoToDoc()
    {
        if (BuiltInTexts.Read(Path.GetFileNameWithoutExtension(VersionInfoName)) is { } text)
            AtomicFile.Write(VersionInfoPath, Encoding.UTF8.GetBytes(text));
    }

    /// <summary>By the names of the steps and errors.</summary>
    public static UpdateTextInfo GetUpdateTextInfo()
    {
        var info = new UpdateTextInfo();
        foreach (var line in (BuiltInTexts.Read("update_texts") ?? "").Split('\n'))
            if (line.Split('=', 2, StringSplitOptions.TrimEntries) is [var key, var text])
                info[key] = text;
        return info;
    }

    /// <summary>A zip in the data folder, whatever the address says.</summary>
    internal static string PathOf(ResPatchInfo patch) =>
        Links.Parse(patch.PatchUrl) is { } address
        && Path.GetFileName(address.AbsolutePath) is var name && name.EndsWith(".zip", StringComparison.Ordinal)
            ? DataPath + "/" + name
            : DataPath + "/patch.zip";

    private static XElement Load(string path, string rootName)
    {
        using var file = File.OpenRead(path);
        using var reader = XmlReader.Create(file);
        return Child(XDocument.Load(reader), rootName);
    }

    private static XElement Child(XContainer parent, string name) =>
        parent.Element(name) ?? throw new XmlException($"{name} is missing");

    private static string TextOf(XElement parent, string name) => Child(parent, name).Value.Trim();

    private static T? Try<T>(Func<T?> read)
        where T : class
    {
        try
        {
            return read();
        }
        catch (Exception exception) when (exception
            is IOException or UnauthorizedAccessException or XmlException or FormatException or OverflowException)
        {
            OLogger.OWarning(exception.Message);
            return null;
        }
    }
}
