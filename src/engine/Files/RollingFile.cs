using System.Text;

namespace Tolvan.Engine;

/// <summary>For notes on which nothing depends: what can't be written is left out.</summary>
public static class RollingFile
{
    /// <summary>Takes texts cut in the middle of a letter, on which the default would throw.</summary>
    private static readonly UTF8Encoding Lenient = new();

    /// <param name="mostBytes">Then the file becomes the old one, and a new one begins.</param>
    public static bool Append(string path, string text, long mostBytes)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            if (new FileInfo(path) is { Exists: true } file && file.Length > mostBytes)
                file.MoveTo(path + ".old", overwrite: true);
            File.AppendAllText(path, text, Lenient);
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return false; // the game goes on without
        }
    }
}
