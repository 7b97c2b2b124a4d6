/*
 * Packs files, folders and byte arrays into zip archives and unpacks archives into a folder. The
 * methods that take an archive path check for or create that file, then leave the packing to their
 * stream counterparts, which write to a stream the caller keeps. Each packing route gets its
 * writer from Open, and folders are walked by the recursive ZipDirectoryToZipStream. Disposing the
 * writer finishes the archive, so a stream holds a complete zip only once the method has returned.
 * Calls share no state.
 */
using ICSharpCode.SharpZipLib.Checksum;
using ICSharpCode.SharpZipLib.Zip;

namespace OrvoFramework.Helper;

/// <summary>Packs and unpacks zip archives, with the format's own password protection. Failures are thrown.</summary>
public static class ZipHelper
{
    private const int BufferSize = 4096;

    /// <summary>The entry is named after the file, without its folder.</summary>
    public static void ZipFile(string zipFilePath, string filePath, string? password, int zipLevel, bool overwrite)
    {
        if (File.Exists(zipFilePath) && !overwrite)
            return;
        // Checked before File.Create, which truncates: a missing source must not cost an existing
        // archive its content.
        ExpectFile(filePath);
        using var file = File.Create(zipFilePath);
        ZipFileToStream(file, filePath, password, zipLevel);
    }

    public static void ZipFileToStream(Stream outStream, string filePath, string? password, int zipLevel)
    {
        ExpectFile(filePath);
        using var file = File.OpenRead(filePath);
        // Declared last, so disposed first: the archive's end is written while outStream is still
        // open.
        using var zip = Open(outStream, password, zipLevel);
        zip.PutNextEntry(CreateEntry("", filePath, file.Length));
        file.CopyTo(zip, BufferSize);
    }

    /// <summary>Touches no file, so any thread can do it.</summary>
    public static byte[] ZipBytes(string entryName, byte[] content, string? password, int zipLevel)
    {
        var packed = new MemoryStream();
        using (var zip = Open(packed, password, zipLevel))
        {
            zip.PutNextEntry(new ZipEntry(entryName) { Size = content.Length });
            zip.Write(content, 0, content.Length);
        }
        // Read only after the using block, because disposing the writer adds the central
        // directory.
        return packed.ToArray();
    }

    public static void ZipDirectory(
        string zipFilePath,
        string directoryPath,
        string? password,
        int zipLevel,
        bool overwrite)
    {
        if (File.Exists(zipFilePath) && !overwrite)
            return;
        using var file = File.Create(zipFilePath);
        ZipDirectoryToStream(file, directoryPath, password, zipLevel);
    }

    public static void ZipDirectoryToStream(Stream outStream, string directoryPath, string? password, int zipLevel)
    {
        using var zip = Open(outStream, password, zipLevel);
        ZipDirectoryToZipStream(zip, directoryPath, "");
    }

    /// <summary>Entries are named by their path below the common parent.</summary>
    public static void ZipDirectoriesToStream(
        Stream outStream,
        string parentPath,
        string[] directories,
        string? password,
        int zipLevel)
    {
        using var zip = Open(outStream, password, zipLevel);
        // Cuts off the parent and one separator: with parent "/data" (5 characters), "/data/maps"
        // becomes "maps". Each directory must therefore lie below parentPath, and parentPath must
        // not end in a separator.
        foreach (var directory in directories)
            ZipDirectoryToZipStream(zip, directory, directory[(parentPath.Length + 1)..]);
    }

    /// <summary>Without a directory into the archive's own. Entries that would land outside are skipped.</summary>
    /// <param name="isWanted">Given each entry's place below the directory; without it all are.</param>
    public static void UnZipFile(
        string zipFilePath,
        string? unzipDirectoryPath,
        string? password,
        bool overwrite,
        Action<string, long, long>? progressCallback = null,
        Func<string, bool>? isWanted = null)
    {
        ExpectFile(zipFilePath);
        if (string.IsNullOrEmpty(unzipDirectoryPath))
            unzipDirectoryPath = Path.GetDirectoryName(Path.GetFullPath(zipFilePath))!;
        // The added separator, with doubles collapsed by GetFullPath, makes the prefix test stop
        // at a folder boundary: "/out/" does not match "/out-old/a".
        var root = Path.GetFullPath(unzipDirectoryPath + Path.DirectorySeparatorChar);
        using var zip = new ZipInputStream(File.OpenRead(zipFilePath)) { Password = password };
        while (zip.GetNextEntry() is { } entry)
        {
            if (entry.Name.Length == 0)
                continue;
            // Join keeps root in front even of a rooted name, and GetFullPath resolves "..": below
            // "/out/", "../a.txt" becomes "/a.txt" and fails the test that follows.
            var path = Path.GetFullPath(Path.Join(root, entry.Name));
            if (!path.StartsWith(root, StringComparison.Ordinal) || isWanted?.Invoke(path[root.Length..]) == false)
                continue;
            // Runs even when an existing file is then kept, but not for entries that isWanted
            // refuses.
            Directory.CreateDirectory(entry.IsDirectory ? path : Path.GetDirectoryName(path)!);
            if (entry.IsFile && (overwrite || !File.Exists(path)))
                Extract(zip, entry, path, progressCallback);
        }
    }

    /// <summary>An old file gives way only to a whole new one.</summary>
    private static void Extract(ZipInputStream zip, ZipEntry entry, string path, Action<string, long, long>? progress)
    {
        // Lies beside the target, so the target stays untouched until the entry has been read to
        // its end.
        var unfinished = path + ".tmp";
        try
        {
            using (var file = File.Create(unfinished))
            {
                var buffer = new byte[BufferSize];
                while (zip.Read(buffer, 0, buffer.Length) is > 0 and var count)
                {
                    file.Write(buffer, 0, count);
                    // Position and size belong to the current entry, not to the whole archive.
                    progress?.Invoke(entry.Name, file.Position, entry.Size);
                }
            }
            // Comes after the using block, so the temporary file is closed before it is moved.
            BusyFile.Move(unfinished, path);
        }
        finally
        {
            // Removes the partial file after a failure; after a successful move nothing is left
            // there, and File.Delete accepts a missing file.
            File.Delete(unfinished);
        }
    }

    private static void ZipDirectoryToZipStream(ZipOutputStream zip, string directoryPath, string prefix)
    {
        if (directoryPath.Length == 0)
            return;
        // Entry names grow with the recursion: prefix "maps" becomes "maps/", its folder "a"
        // passes on "maps/a", and b.txt in there is named "maps/a/b.txt". An empty folder leaves
        // no entry.
        if (prefix.Length > 0 && !prefix.EndsWith('/'))
            prefix += "/";
        foreach (var path in Directory.EnumerateFileSystemEntries(directoryPath))
        {
            if (Directory.Exists(path))
            {
                ZipDirectoryToZipStream(zip, path, prefix + Path.GetFileName(path));
                continue;
            }

            // Read whole, so that size and checksum are known before the entry's header is
            // written; memory use follows the largest file.
            var content = File.ReadAllBytes(path);
            var checksum = new Crc32();
            checksum.Update(content);
            var entry = CreateEntry(prefix, path, content.Length);
            entry.Crc = checksum.Value;
            zip.PutNextEntry(entry);
            zip.Write(content, 0, content.Length);
        }
    }

    private static ZipOutputStream Open(Stream outStream, string? password, int zipLevel)
    {
        // Not owning the stream lets ZipBytes and outside callers go on using it after the writer
        // is disposed.
        var zip = new ZipOutputStream(outStream) { IsStreamOwner = false, Password = password };
        // Levels out of range are pulled in rather than refused: 12 becomes 9, -1 becomes 0.
        zip.SetLevel(Math.Clamp(zipLevel, 0, 9));
        return zip;
    }

    private static ZipEntry CreateEntry(string prefix, string filePath, long size)
    {
        // The earlier time is stored: a copy created at 12:00 of a file last written at 09:00 gets
        // 09:00.
        var created = File.GetCreationTime(filePath);
        var written = File.GetLastWriteTime(filePath);
        return new ZipEntry(prefix + Path.GetFileName(filePath))
        {
            DateTime = created < written ? created : written,
            Size = size,
        };
    }

    private static void ExpectFile(string path)
    {
        if (!File.Exists(path))
            throw new FileNotFoundException($"文件{path}不存在");
    }
}
