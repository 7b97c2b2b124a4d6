/*
 * Brings paths into one form, takes them apart and places relative ones in the data or the
 * persistent folder. UnifyPath sets the form, and the methods that split or scan start with it.
 * Whether a path is a file is mostly judged by its text alone, without a look at the disk.
 * GetFileList walks a directory tree and passes its filter down.
 */
using OrvoFramework.Core.Log;

namespace OrvoFramework.Helper;

/// <summary>
/// Paths use "/" and a directory ends with one. What has a "." behind its last "/" counts as a file.
/// </summary>
public static class PathHelper
{
    /// <summary>
    /// "a.b/c" is a directory by this rule, and so is a file without an extension, such as
    /// "a/readme".
    /// </summary>
    public static bool PathIsFile(string filePath) => filePath.LastIndexOf('.') > filePath.LastIndexOf('/');

    public static string UnifyPath(string filePath)
    {
        filePath = filePath.Replace('\\', '/');
        // "a\b" becomes "a/b/", while "a/b.txt" gets no slash.
        return PathIsFile(filePath) || filePath.EndsWith('/') ? filePath : filePath + "/";
    }

    public static string GetDirectory(string filePath)
    {
        filePath = UnifyPath(filePath);
        if (!PathIsFile(filePath))
            return filePath;
        var slash = filePath.LastIndexOf('/');
        // "a/b.txt" gives "a/", and a bare "b.txt" gives "./", the current directory.
        return slash < 0 ? "./" : UnifyPath(filePath[..slash]);
    }

    public static string GetFileNameWithExt(string path) => Path.GetFileName(path);

    /// <summary>
    /// The extension keeps its point, as in ".meta", and is empty when there is none.
    /// </summary>
    public static string GetFileExt(string path) => Path.GetExtension(path);

    public static string GetFileNameWithoutExt(string path) => Path.GetFileNameWithoutExtension(path);

    public static string GetDirectoryAndFileName(string filePath)
    {
        filePath = UnifyPath(filePath);
        // Only the last extension goes: "a/b.tar.gz" gives "a/b.tar". A directory comes back with
        // its slash.
        return PathIsFile(filePath) ? filePath[..filePath.LastIndexOf('.')] : filePath;
    }

    /// <summary>
    /// The same folder as in GetReadOnlyDataPath, so what is written here lies among the read-only
    /// data.
    /// </summary>
    public static string GetAssetDataPath(string path) => $"{Host.Setup.Folders.Data}/{path}";

    public static string GetPersistentDataPath(string path) => $"{Host.Setup.Folders.Persistent}/{path}";

    public static string GetReadOnlyDataPath(string path) => $"{Host.Setup.Folders.Data}/{path}";

    /// <summary>A downloaded file goes before the one that came with the game.</summary>
    public static string GetAssetFullPath(string path)
    {
        var downloaded = GetPersistentDataPath(path);
        // The fallback isn't checked, so the path returned may lead to no file.
        return File.Exists(downloaded) ? downloaded : GetReadOnlyDataPath(path);
    }

    /// <summary>
    /// All files below a directory but hidden and rejected ones; null when the directory itself is hidden.
    /// </summary>
    public static List<string>? GetFileList(string directoryPath, Func<string, bool>? filter = null)
    {
        directoryPath = UnifyPath(directoryPath);
        if (IsHidden(directoryPath) || !Directory.Exists(directoryPath))
            return null;
        var files = new List<string>();
        // The filter sees the path as the system gave it, before its backslashes are replaced.
        foreach (var file in Directory.GetFiles(directoryPath))
            if (!IsHidden(file) && (filter is null || filter(file)))
                files.Add(file.Replace('\\', '/'));
        // A hidden directory answers with null, which adds nothing: its whole subtree is left out.
        foreach (var directory in Directory.GetDirectories(directoryPath))
            files.AddRange(GetFileList(directory, filter) ?? []);
        return files;
    }

    public static bool CreateDirectory(string directoryPath)
    {
        directoryPath = UnifyPath(directoryPath);
        try
        {
            // A directory that is already there is no error, so the answer is true then too.
            Directory.CreateDirectory(directoryPath);
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            OLogger.OWarning("can't create directory : " + directoryPath);
            return false;
        }
    }

    private static bool IsHidden(string path) =>
        (File.GetAttributes(path) & (FileAttributes.Hidden | FileAttributes.System)) != 0;
}
