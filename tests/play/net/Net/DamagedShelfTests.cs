/*
 * Breaks the saved users.json while the game is not running, then checks that the next start logs
 * a single error without the id kept under game_luid.
 */
namespace Tolvan.Play.Tests.Net;

public sealed class DamagedShelfTests : OnlineTest
{
    [Fact]
    public void ADamagedListOfUsersIsReportedWithoutTheIdsThatLogIn()
    {
        Player.Quit();
        var path = Directory.GetFiles(Player.Folders.Persistent, "users.json", SearchOption.AllDirectories).Single();
        // An unquoted q is no JSON value, so the list can't be parsed.
        File.WriteAllText(path, File.ReadAllText(path).Replace(":1", ":q"));
        var errors = new List<string>();
        Log.Failed += Hear;
        Player.ExpectError("users.json");
        Player.Start();
        Log.Failed -= Hear;

        Assert.DoesNotContain(Host.Preferences.GetText("game_luid"), Assert.Single(errors));

        void Hear(string message, Exception? exception) => errors.Add(message);
    }
}
