/*
 * Sends plain HTTP requests to a Loopback server as two users and checks which ones it refuses and
 * what it hands back. GetSlot logs ann in and fetches an upload permit, Upload posts a file with
 * the permit's fields, and Post and CodeOf handle the JSON calls. The test framework makes a new
 * instance for each case, so every case has its own server and clients.
 */
using System.Net;
using System.Net.Http.Json;
using System.Security.Cryptography;
using System.Text.Json.Nodes;

namespace Tolvan.Play.Tests;

/// <summary>What the server refuses to somebody who isn't the game.</summary>
public sealed class CloudServerTests : IDisposable
{
    /// <summary>
    /// The line breaks and dashes look like the seams of a multipart form, so a server that cut the
    /// file there would not hold what Wish's MD5 promises. It is 10 + 1000 bytes long.
    /// </summary>
    private static readonly byte[] Zip = [.. "PK\r\n\r\n--\r\n"u8, .. RandomNumberGenerator.GetBytes(1000)];

    private readonly Loopback _host = new();
    private readonly HttpClient _ann = new();
    private readonly HttpClient _bob = new();

    public void Dispose()
    {
        _ann.Dispose();
        _bob.Dispose();
        _host.Dispose();
    }

    [Fact]
    public async Task ASaveBelongsToItsUserComesWithTheLoginAndIsServedInRanges()
    {
        Assert.Equal(401, CodeOf(await Post(_ann, "/game_data_upload", Wish())));
        var slot = await GetSlot();
        var address = (string)slot["full_url"]!;
        // A summary may not name an address before its file is there; after the upload the same
        // call gets 0.
        Assert.Equal(403, CodeOf(await Post(_ann, "/sync", Summary(address))));
        Assert.Equal(HttpStatusCode.NoContent, await Upload(slot, Zip));
        // The permit is used up by the first upload, even for the same bytes.
        Assert.Equal(HttpStatusCode.Forbidden, await Upload(slot, Zip));
        Assert.Null((await LogIn(_bob, "bob"))["userData"]);
        Assert.Equal(403, CodeOf(await Post(_bob, "/sync", Summary(address))));
        Assert.Equal(0, CodeOf(await Post(_ann, "/sync", Summary(address))));
        Assert.Equal(address, (string?)(await LogIn(_ann, "ann"))["userData"]!["gameData"]);

        _bob.DefaultRequestHeaders.Range = new(300, null);
        Assert.Equal(Zip[300..], await _bob.GetByteArrayAsync(address));
        // The last byte has the index 1009, so a range from 1010 on holds nothing.
        _bob.DefaultRequestHeaders.Range = new(Zip.Length, null);
        Assert.Equal(HttpStatusCode.RequestedRangeNotSatisfiable, (await _bob.GetAsync(address)).StatusCode);
        Assert.Equal(HttpStatusCode.NotFound, (await _ann.GetAsync(_host.Address + "/files/users.json")).StatusCode);
    }

    [Theory]
    [InlineData("signature", HttpStatusCode.Forbidden)]
    [InlineData("key", HttpStatusCode.Forbidden)]
    [InlineData("late", HttpStatusCode.Forbidden)]
    [InlineData("file", HttpStatusCode.BadRequest)]
    public async Task AnUploadNeedsItsPermitUnchanged(string change, HttpStatusCode status)
    {
        var slot = await GetSlot();
        // The other two changes come below: "late" moves the clock an hour on after the permit was
        // given, and "file" drops the first byte, so the MD5 no longer fits.
        if (change is "signature" or "key")
            slot["fields"]![change] = "../users.json";
        _host.Clock.Advance(change == "late" ? 3600 : 0);
        Assert.Equal(status, await Upload(slot, change == "file" ? Zip[1..] : Zip));
    }

    [Fact]
    public async Task ALinkPaysEachUserOnceWhileItLasts()
    {
        await LogIn(_ann, "ann");
        await LogIn(_bob, "bob");
        Assert.Equal(400, await Claim(_ann, "lucky-nest", 6));
        Assert.Equal(403, await Claim(_ann, "first-light", 1));
        Assert.Equal(0, await Claim(_ann, "thank-you", 1));
        Assert.Equal(409, await Claim(_ann, "thank-you", 1));
        // Ann's claim used the link up: her repeat gets 409, while bob, who never had it, gets
        // 403.
        Assert.Equal(403, await Claim(_bob, "thank-you", 1));

        async Task<int> Claim(HttpClient user, string link, int count) =>
            CodeOf(await Post(user, "/operation/bonus/" + link, new { obj_count = count }));
    }

    /// <summary>
    /// Reads the code inside the body, not the HTTP status of the answer.
    /// </summary>
    private static int CodeOf(JsonNode answer) => (int)answer["status"]!["code"]!;

    private static object Wish() =>
        new { md5 = Convert.ToHexStringLower(MD5.HashData(Zip)), content_type = "application/zip", ext = "zip" };

    private static object Summary(string gameData) =>
        new { luid = "x", keyCount = 1, npcCount = 1, point = 1, gemCount = 1, gameTime = 1, gameData };

    private async Task<JsonNode> Post(HttpClient user, string path, object body) =>
        JsonNode.Parse(
            await (await user.PostAsJsonAsync($"{_host.Address}/tolvan/v1{path}", body)).Content.ReadAsStringAsync())!;

    private async Task<JsonNode> LogIn(HttpClient user, string luid) =>
        (await Post(user, "/luid_sign_in", new { luid }))["data"]!;

    private async Task<JsonNode> GetSlot()
    {
        await LogIn(_ann, "ann");
        return (await Post(_ann, "/game_data_upload", Wish()))["data"]!;
    }

    /// <summary>
    /// Posts as bob, who isn't logged in at that point, so the permit's fields alone must carry the
    /// right to store.
    /// </summary>
    private async Task<HttpStatusCode> Upload(JsonNode slot, byte[] file)
    {
        var form = new MultipartFormDataContent();
        foreach (var (name, value) in slot["fields"]!.AsObject())
            form.Add(new StringContent((string)value!), name);
        form.Add(new ByteArrayContent(file), "file", "save.zip");
        return (await _bob.PostAsync((string)slot["url"]!, form)).StatusCode;
    }
}
