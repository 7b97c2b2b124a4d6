/*
 * Sends the zip as a multipart form to the slot obtained before, then hands the slot's download
 * address to the next step. Work builds the form, Post returns an error text instead of throwing,
 * and OnPosted turns that into the step's outcome.
 */
using System.Net.Http.Headers;
using Http.Data;
using OrvoGame.Http;
using OrvoGame.Player.Sync.Transmit;

namespace OrvoGame.Player.Sync.Stages;

/// <summary>Posts the zip to the file store, which sees nothing of the game's login.</summary>
internal sealed class SyncUploadFileStage(SyncTransmitter transmitter)
    : SyncStageBase(transmitter, SyncStageID.UploadFile, SyncErrorCode.UploadFile)
{
    protected override void Work()
    {
        Status.SetContentInfo("Upload File...");
        var slot = Data.UploadData;
        var form = FillForm(slot.Filed!, File.ReadAllBytes(SyncTransmitter.UploadZipPath));
        // Post takes over this client and disposes of it, whatever the result.
        var client = HttpManager.NewClient();
        Host.MainThread.Await(() => Post(client, slot.UploadUrl!, form), InTime<string?>(OnPosted));
    }

    /// <summary>
    /// The post works from bytes already in memory, so it doesn't need the file any more.
    /// </summary>
    protected override void TidyUp() => File.Delete(SyncTransmitter.UploadZipPath);

    private static MultipartFormDataContent FillForm(SyncUploadFiledData fields, byte[] zip)
    {
        var form = new MultipartFormDataContent();
        AddText("Content-Type", fields.ContentType);
        AddText("Content-MD5", fields.ContentMD5);
        AddText("key", fields.Key);
        AddText("AWSAccessKeyId", fields.AWSAccessKeyID);
        AddText("policy", fields.Policy);
        AddText("signature", fields.Signature);
        if (!string.IsNullOrWhiteSpace(fields.SecurityToken))
            AddText("x-amz-security-token", fields.SecurityToken);
        // The file part goes last, since S3 ignores form fields that follow it.
        var file = new ContentDispositionHeaderValue("form-data") { Name = "\"file\"", FileName = "\"arc.ob.zip\"" };
        form.Add(new ByteArrayContent(zip) { Headers = { ContentDisposition = file } });
        return form;

        // The quotes are written out because .NET would send a plain name without them. A missing
        // value is sent as an empty field.
        void AddText(string name, string? value) => form.Add(new StringContent(value ?? ""), $"\"{name}\"");
    }

    /// <summary>Gives the error, if any.</summary>
    private static async Task<string?> Post(HttpClient client, string url, HttpContent form)
    {
        try
        {
            using var request = new HttpRequestMessage(HttpMethod.Post, url) { Content = form };
            // Only the status counts, so the call returns at the headers without buffering the
            // body.
            using var response = await client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead)
                .ConfigureAwait(false);
            return response.IsSuccessStatusCode ? null : $"{response.StatusCode}\n{response.ReasonPhrase}";
        }
        catch (Exception exception)
        {
            // HttpClient reports its own timeout as a cancellation, which would otherwise give a
            // less clear message.
            return exception is OperationCanceledException ? "timeout" : exception.Message;
        }
        finally
        {
            client.Dispose();
        }
    }

    private void OnPosted(string? error)
    {
        if (error is not null)
        {
            Fail(error);
            return;
        }
        Data.DownloadUrl = Data.UploadData.DownloadUrl!;
        Succeed();
    }
}
