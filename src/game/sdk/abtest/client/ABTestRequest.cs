/*
 * Runs as a routine that makes one HTTP request and hands an accepted answer to the config helper.
 * Run builds the address and the headers, starts Fetch and yields until its callback has stored a
 * reply; after that the body is parsed by Take. What must last between starts lies in the
 * preferences: the version code, the last language and country, and the user layer. Failures are
 * logged and go no further than this class.
 */
using System.Collections;
using System.Globalization;
using System.Text.Json;
using ABTest.Plugins;
using NativeAnalytics.Utils;
using OrvoGame.Http;

namespace ABTest.Helper;

/// <summary>Asks the backend once for a newer configuration. Whatever goes wrong leaves the present one.</summary>
internal sealed class ABTestRequest(ABTestConfigHelper helper, ABTestSettings settings)
{
    private const string Endpoint = "/vantor/v4.3/abtest/getConfig";
    private const string Failed = " configHelper fetchRemoteFail :";
    private const int UserLayerLengthLimit = 90;

    /// <summary>In bytes. What is taken is merged within a frame, and read again at every start.</summary>
    private const int LongestReply = 128 << 10;

    private static string UserLayer => Host.Preferences.GetText(ABTestDefine.UserLayerKey);

    public IEnumerator Run()
    {
        // Both calls must come before GetQuery, which sends the version code that they may set to
        // 0.
        Remember("requestLanguage", settings.Language);
        Remember("requestCountry", settings.Country);
        var url = $"{settings.RemoteHost}{Endpoint}?{GetQuery()}";

        // Without the query: the device id in it is enough to log in.
        ABTestManager.Log($" configHelper remote url :{settings.RemoteHost}{Endpoint}");

        // The headers are put together before Fetch starts, so it is given finished values and
        // asks neither the platform nor the preferences.
        var (client, headers) = (HttpManager.NewOutsideClient(), GetHeaders());
        (string Body, Exception? Error)? reply = null;
        // Fetch returns its exceptions as values, so a failed request fills reply too and ends the
        // loop below.
        Host.MainThread.Await(() => Fetch(client, url, headers), result => reply = result);
        while (reply is null)
            yield return null;

        if (reply.Value.Error is { } error)
            ABTestManager.Log(Failed + error.Message);
        else
            Take(reply.Value.Body);
    }

    /// <summary>In another language or country the whole configuration is asked for.</summary>
    private static void Remember(string key, string value)
    {
        // An empty value counts as a change each time, so the version code is reset for as long as
        // the language or country is unknown. With US stored, US leaves the code alone and DE sets
        // it to 0.
        if (value.Length == 0 || Host.Preferences.GetText(key) != value)
            Host.Preferences.Set(ABTestDefine.VersionKey, 0);
        Host.Preferences.Set(key, value);
    }

    private static async Task<(string, Exception?)> Fetch(HttpClient client, string url, (string, string?)[] headers)
    {
        // The client belongs to this method from here on and is disposed on success and failure
        // alike.
        using (client)
            try
            {
                // A longer body makes GetStringAsync throw, and so becomes an ordinary failure in
                // the catch below.
                client.MaxResponseContentBufferSize = LongestReply;
                foreach (var (name, value) in headers)
                    client.DefaultRequestHeaders.TryAddWithoutValidation(name, value);
                // GetStringAsync also throws for a status code that isn't a success, so the body
                // of an error page doesn't reach Take.
                return (await client.GetStringAsync(url).ConfigureAwait(false), null);
            }
            catch (Exception exception)
            {
                return ("", exception);
            }
    }

    private string GetQuery()
    {
        (string Key, object? Value)[] pairs =
        [
            ("abTestGroupId", helper.GroupID),
            ("version", settings.Version),
            ("versionCode", Host.Preferences.GetInt(ABTestDefine.VersionKey)),
            ("firstOpen", settings.InstallTime),
            ("language", settings.Language),
            ("platform", ABTestNativeUtils.GetPlatform()),
            ("country", settings.Country),
            ("productionId", settings.ProductId),
            ("userLayer", UserLayer.Length > 0 ? UserLayer : null),
            ("luid", settings.Luid),
        ];
        // Null values are left out altogether, while an empty string still appears as "key=".
        // Values are escaped, so that a space or an ampersand in one can't break up the query.
        return string.Join('&', pairs.Where(static pair => pair.Value is not null).Select(static pair =>
            $"{pair.Key}={Uri.EscapeDataString(Convert.ToString(pair.Value, CultureInfo.InvariantCulture)!)}"));
    }

    private (string, string?)[] GetHeaders()
    {
        var platform = ABTestNativeUtils.GetPlatform();
        var userAgent = $"{platform}/{ABTestNativeUtils.GetSystemVersion()} {AppInfo.PackageId}/{settings.Version}";
        ABTestManager.Log("UserAgent: " + userAgent);
        return
        [
            ("app", settings.ProductId), ("version", settings.Version), ("language", LocalHelper.GetLanguage()),
            ("apiVersion", "1"), ("user-agent", userAgent), ("platform", platform),
        ];
    }

    private void Take(string body)
    {
        try
        {
            using var json = JsonDocument.Parse(body);
            // The checks go from the outside in: no status object, a code other than 0, then data
            // without its inner object, which counts as nothing new. A status without a code
            // passes, because GetInt falls back to 0.
            if (json.RootElement.GetJObject("status") is not { } status)
                ABTestManager.Log(Failed + " status is null");
            else if (status.GetInt("code", 0) != 0)
                ABTestManager.Log($"{Failed} {body}");
            else if (json.RootElement.GetJObject("data") is not { } config
                || config.GetJObject(ABTestDefine.JsonParseDataKey) is null)
                ABTestManager.Log(" configHelper abtest config not need update ");
            else
            {
                // A reply without a user layer gives an empty text here, which replaces the stored
                // one.
                TakeUserLayer(config.GetString("userLayer", ""));
                // GetRawText makes a string of its own, which stays valid after the document is
                // disposed.
                helper.Update(config.GetRawText(), config.GetInt("versionCode", 0));
            }
        }
        catch (Exception exception)
        {
            // This also catches what TakeUserLayer and Update throw; a user layer stored before
            // that stays stored.
            ABTestManager.LogError($" Resolve remote config failed: {exception}");
        }
    }

    private void TakeUserLayer(string layer)
    {
        // Only a change is stored and reported, so the same layer in later replies sends no
        // further event.
        if (layer == UserLayer)
            return;
        Host.Preferences.Set(ABTestDefine.UserLayerKey, layer);
        settings.EventListener?.SendEvent("user_layer", new()
        {
            ["tags_1"] = Slice(0),
            ["tags_2"] = layer.Length > UserLayerLengthLimit ? Slice(UserLayerLengthLimit) : ABTestDefine.TagDefault,
        });

        // Cuts out at most 90 characters. A layer of 120 puts characters 0 to 89 in tags_1 and 90
        // to 119 in tags_2; what lies beyond 180 isn't sent.
        string Slice(int start) => layer.Substring(start, Math.Min(UserLayerLengthLimit, layer.Length - start));
    }
}
