/*
 * Stores save files in the shelf's folder and hands them out by key. Permit makes a key and the
 * form fields for one upload; Upload accepts the file if those fields come back unchanged in time
 * and the digest fits. The caller then turns the posted address back into a key with FindOwn, and
 * clears out other files with KeepOnly. Permits live in memory, so a restart voids them.
 */
using System.Net;
using System.Net.Http.Headers;
using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;

namespace Tolvan.Server;

/// <summary>
/// Holds the zipped saves. It knows no logins and no envelope: an upload needs a permit, and a download the key,
/// which can't be guessed.
/// </summary>
internal sealed partial class FileStore(Shelf shelf)
{
    public const string ContentType = "application/zip";

    private const string Root = "/files";
    /// <summary>
    /// 16 MiB, or 16,777,216 bytes.
    /// </summary>
    private const int LargestFile = 16 << 20;

    private static readonly TimeSpan PermitLife = TimeSpan.FromMinutes(15);

    /// <summary>By user: only the newest counts, and only once.</summary>
    private readonly Dictionary<string, (Dictionary<string, string> Fields, DateTime End)> _permits = [];

    public static string AddressOf(Call call, string key) => $"{call.Origin}{Root}/{key}";

    public void AddTo(Routes routes)
    {
        routes.Post(Root, Upload, Needs.Nothing);
        routes.Get(Root + "/{0}", Download, Needs.Nothing);
    }

    /// <summary>For the one file that has this digest.</summary>
    public object Permit(Call call, byte[] md5)
    {
        // The user's number is part of the key, because Upload has no login and finds the permit
        // through it. The rest must keep to KeyForm.
        var key = $"save-{call.User}-{RandomNumberGenerator.GetHexString(32, lowercase: true)}.zip";
        var end = call.Now + PermitLife;
        var fields = new Dictionary<string, string>
        {
            ["Content-Type"] = ContentType,
            ["Content-MD5"] = Convert.ToBase64String(md5),
            ["key"] = key,
            ["AWSAccessKeyId"] = AppInfo.Name,
            ["policy"] = $"until {end:O}",
            ["signature"] = RandomNumberGenerator.GetHexString(32),
        };
        // Replaces the user's earlier permit, which is void from here on.
        _permits[call.User] = (fields, end);
        return new { url = call.Origin + Root, fields, full_url = AddressOf(call, key) };
    }

    /// <summary>The key of the caller's own file at this address.</summary>
    public string? FindOwn(Call call, string address) =>
        FilesOf(call).FirstOrDefault(key => KeyForm().IsMatch(key) && AddressOf(call, key) == address);

    /// <summary>Half-written files go too.</summary>
    public void KeepOnly(Call call, string? key)
    {
        // With a null key every file of the user is deleted.
        foreach (var name in FilesOf(call).Where(name => name != key))
            File.Delete(shelf.PathOf(name));
    }

    /// <summary>
    /// The whole name must match, and the form has no room for a slash, so a matching key can't
    /// lead out of the folder. Check it before using a key from a request as a path.
    /// </summary>
    [GeneratedRegex(@"\Asave-([0-9]+)-[0-9a-f]{32}\.zip\z")]
    private static partial Regex KeyForm();

    /// <summary>
    /// The dash after the number keeps user 1 from matching the files of user 12.
    /// </summary>
    private IEnumerable<string> FilesOf(Call call) =>
        new DirectoryInfo(shelf.PathOf("")).GetFiles($"save-{call.User}-*").Select(static file => file.Name);

    private HttpResponseMessage Upload(Call call)
    {
        var form = Form.Read(call);
        if (!form.TryGetValue("file", out var file))
            return new(HttpStatusCode.BadRequest);
        var key = TextOf("key");
        // A key of another form gives an empty user, for whom no permit is found.
        var user = KeyForm().Match(key).Groups[1].Value;
        if (!_permits.TryGetValue(user, out var permit) || call.Now > permit.End
            || permit.Fields.Any(field => TextOf(field.Key) != field.Value))
            return new(HttpStatusCode.Forbidden);
        if (file.Length > LargestFile)
            return new(HttpStatusCode.RequestEntityTooLarge);
        // The digest in the form already equals the permitted one, so this ties the file's content
        // to the permit.
        if (Convert.ToBase64String(MD5.HashData(file)) != TextOf("Content-MD5"))
            return new(HttpStatusCode.BadRequest);
        AtomicFile.Write(shelf.PathOf(key), file, isPrivate: true);
        // Comes after the write, so a write that throws leaves the permit open for another try.
        _permits.Remove(user);
        return new(HttpStatusCode.NoContent);

        // A missing field reads as empty text and so fails the comparison with the permit.
        string TextOf(string name) => Encoding.UTF8.GetString(form.GetValueOrDefault(name, []));
    }

    private HttpResponseMessage Download(Call call)
    {
        if (!KeyForm().IsMatch(call.Argument) || !File.Exists(shelf.PathOf(call.Argument)))
            return new(HttpStatusCode.NotFound);
        var file = File.ReadAllBytes(shelf.PathOf(call.Argument));
        // Just a single range with a start is honoured; several ranges, or one that counts from
        // the end, get the whole file.
        if (call.Request.Headers.Range?.Ranges.ToArray() is not [{ From: { } first } range])
            return new() { Content = Bytes(file) };
        if (first >= file.Length)
            return new(HttpStatusCode.RequestedRangeNotSatisfiable);
        // Both ends of an HTTP range are inclusive, hence the + 1 in the slice. For 100 bytes, a
        // range from 40 without an end gives 40 to 99, which is 60 bytes.
        var last = Math.Min(range.To ?? long.MaxValue, file.Length - 1);
        var part = Bytes(file[(int)first..((int)last + 1)]);
        part.Headers.ContentRange = new ContentRangeHeaderValue(first, last, file.Length);
        return new(HttpStatusCode.PartialContent) { Content = part };
    }

    private static ByteArrayContent Bytes(byte[] bytes) => new(bytes) { Headers = { ContentType = new(ContentType) } };
}
