/*
 * Writes a list of the data files at build time and, at run time, copies the listed files from the
 * read-only folder to the persistent one. The public entry reads the list and hands a routine to
 * TaskManager. That routine takes the files one after another, each read and written on a worker
 * thread while the routine yields. A file that fails is logged and counted, and the rest go on.
 */
using System.Collections;
using OrvoFramework.Core.Async.Task;
using OrvoFramework.Core.Log;

namespace OrvoFramework.Helper;

/// <summary>Copies the data that came with the game to where it can be changed, by a list made at build time.</summary>
public static class AssetHelper
{
    private const string FilesInfoFileName = "files.txt";

    public static void GenerateFilesInfoFile()
    {
        var listPath = PathHelper.GetAssetDataPath(FilesInfoFileName);
        // The list lies in the folder that is scanned next, so the old one must go first or it
        // would list itself.
        File.Delete(listPath);
        var root = PathHelper.GetReadOnlyDataPath("");
        var files = PathHelper.GetFileList(root, static file => PathHelper.GetFileExt(file) != ".meta") ?? [];
        // The root ends with "/", so cutting its length leaves relative paths without a leading
        // slash, as the copying needs them.
        File.WriteAllLines(listPath, files.Select(file => file[root.Length..]));
        OLogger.OWarning("Generate FilesInfo Succeed -> " + listPath);
    }

    /// <summary>Calls back with the failed, done and total counts after every file and once more at the end.</summary>
    public static bool CacheReadOnlyAssets(Action<int, int, int>? callback)
    {
        var listPath = PathHelper.GetAssetDataPath(FilesInfoFileName);
        var files = File.Exists(listPath) ? File.ReadAllLines(listPath) : [];
        files = Array.FindAll(files, static file => !string.IsNullOrWhiteSpace(file));
        if (files.Length == 0)
        {
            OLogger.OWarning("version.txt is empty");
            return false;
        }
        // True means only that the copying was handed over. After a false the callback isn't
        // called at all.
        TaskManager.AddTask(CacheReadOnlyAssets(files, callback));
        return true;
    }

    public static IEnumerator CacheReadOnlyAssets(string[] fileList, Action<int, int, int>? callback)
    {
        var errors = 0;
        var done = 0;
        foreach (var file in fileList)
        {
            // The callback runs in the routine and not on the worker thread, so the two counters
            // need no lock.
            yield return CopyFileFromReadOnlyDataPathToPersistentDataPath(file, isCopied =>
            {
                _ = isCopied ? done++ : errors++;
                callback?.Invoke(errors, done, fileList.Length);
            });
        }
        // With three files of which the second fails, the calls are (0,1,3), (1,1,3), (1,2,3) and
        // here (1,2,3) again.
        callback?.Invoke(errors, done, fileList.Length);
    }

    public static IEnumerator CopyFileFromReadOnlyDataPathToPersistentDataPath(string path, Action<bool>? callback)
    {
        var copy = Task.Run(() => Copy(path));
        while (!copy.IsCompleted)
            yield return null;
        // The task has ended, so Result doesn't block. An exception that Copy lets through comes
        // out here as an AggregateException.
        if (copy.Result != null)
            OLogger.OWarning(copy.Result);
        callback?.Invoke(copy.Result is null);
    }

    /// <summary>What went wrong, or null.</summary>
    private static string? Copy(string path)
    {
        try
        {
            var data = File.ReadAllBytes(PathHelper.GetReadOnlyDataPath(path));
            if (data.Length == 0)
                return "AssetBundle Data Is Null : " + path;
            var target = PathHelper.GetPersistentDataPath(path);
            AtomicFile.Write(target, data);
            return null;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return exception.Message;
        }
    }
}
