/*
 * Follows one purchase record from the preferences file, where it waits while the server cannot
 * store it, to the server's own book.
 */
using System.Text.Json.Nodes;

namespace Tolvan.Play.Tests.Purchases;

public sealed class PurchaseRecordTests() : PurchaseTest(new TestPlayer(isOnline: true))
{
    private string Preferences => Path.Combine(Player.Folders.Persistent, "preferences.json");

    private string Book => Path.Combine(Player.Folders.Persistent, "server", "purchases.json");

    [Fact]
    public void ARecordIsOnDiskFromThePurchaseUntilTheServerHasIt()
    {
        // A directory under the file's name makes the write of the book fail, so the record has to
        // stay in the preferences.
        Directory.CreateDirectory(Book);
        Player.ExpectError("purchases.json");
        Player.Tap("CurrencyUI/Gem");
        Buy(8);
        Assert.Contains("tolvan.garden", File.ReadAllText(Preferences));
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(Preferences));

        Directory.Delete(Book);
        Player.Restart(Day);
        Player.WaitUntil(() => File.Exists(Book), 15);
        // The book may exist a little before the game has dropped its own copy, hence a few more
        // frames.
        Player.Step(3);
        Assert.DoesNotContain("practice-", File.ReadAllText(Preferences));
        var booked = Assert.Single(JsonNode.Parse(File.ReadAllText(Book))!.AsObject()).Value!;
        Assert.Equal(
            ["1", "tolvan.garden", "1.99", "USD", ""],
            new[] { "user_id", "sku_id", "payment_amount", "currency_code", "token" }.Select(key => $"{booked[key]}"));
    }
}
