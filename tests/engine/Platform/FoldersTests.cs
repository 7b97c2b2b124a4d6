namespace Tolvan.Engine.Tests;

public sealed class FoldersTests
{
    [Fact]
    public void A_place_where_the_game_can_not_be_kept_is_named()
    {
        var file = Path.GetTempFileName();
        Environment.SetEnvironmentVariable("TOLVAN_FOLDER", file);
        var fault = Assert.Throws<StartException>(Folders.OfUser);
        Environment.SetEnvironmentVariable("TOLVAN_FOLDER", null);
        File.Delete(file);

        Assert.Contains(file, fault.Message);
    }
}
