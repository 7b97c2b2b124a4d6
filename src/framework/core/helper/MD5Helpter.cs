using System.Security.Cryptography;
using System.Text;

namespace OrvoFramework.Helper;

/// <summary>MD5 digests as 32 lower-case digits.</summary>
public static class MD5Helpter
{
    public static string GetMD5Hash(string input) => HashToMD5(MD5.HashData(Encoding.UTF8.GetBytes(input)));

    /// <summary>Empty when the file can't be read: callers treat that as a failure.</summary>
    public static string GetFileMD5(string filePath)
    {
        try
        {
            using var file = File.OpenRead(filePath);
            return HashToMD5(MD5.HashData(file));
        }
        catch (Exception)
        {
            return "";
        }
    }

    public static string HashToMD5(byte[] hash) => Convert.ToHexStringLower(hash);
}
