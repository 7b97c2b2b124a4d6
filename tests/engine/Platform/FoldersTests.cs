/*
 * Points the user folder at an existing file, where no folder can be, and expects a start error
 * that names the path.
 */
namespace Tolvan.Engine.Tests;

public sealed class FoldersTests
{
    [Fact]
    public void APlaceWhereTheGameCanNotBeKeptIsNamed()
    {
        var file = Path.GetTempFileName();
        Environment.SetEnvironmentVariable("TOLVAN_FOLDER", file);
        var fault = Assert.Throws<StartException>(Folders.OfUser);
        Environment.SetEnvironmentVariable("TOLVAN_FOLDER", null);
        File.Delete(file);

        Assert.Contains(file, fault.Message);
    }
}
