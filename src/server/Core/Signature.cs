using System.Security.Cryptography;
using System.Text;

namespace Tolvan.Server;

internal static class Signature
{
    /// <summary>It covers the body, or else the rest of the query, then the time and the key.</summary>
    public static bool Fits(Call call, ServerSetup setup)
    {
        var sign = call.Query("sign");
        if (sign.Length == 0)
            return setup.IsDevelopment;
        var payload = call.Bytes.Length > 0 ? Encoding.UTF8.GetString(call.Bytes) : RestOfQuery(call);
        var text = payload + call.Query("timeStamp") + setup.SignKey;
        return sign == Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(text)));
    }

    private static string RestOfQuery(Call call) => string.Join('&', call.Request.RequestUri!.Query.TrimStart('?')
        .Split('&')
        .Where(static pair => pair.Split('=')[0] is not ("timeStamp" or "sign"))
        .Select(Uri.UnescapeDataString));
}
