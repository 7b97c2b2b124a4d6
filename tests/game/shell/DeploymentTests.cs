/*
 * Checks how settings are read from a file of key and value lines or from the environment.
 */
namespace OrvoGame.Tests;

public class DeploymentTests
{
    [Fact]
    public void SettingsComeFromTheFileOrTheEnvironmentAndAreEmptyWithoutThem()
    {
        var file = Path.GetTempFileName();
        // The value holds a second equals sign, so a line must be split at the first one, and the
        // spaces around that one are dropped.
        File.WriteAllText(file, "# ours\n\nTOLVAN_HOST = https://a.test/?x=1\n=\n");
        Environment.SetEnvironmentVariable("TOLVAN_MADE_UP", "b");

        Assert.Equal("https://a.test/?x=1", Deployment.Read(file)["TOLVAN_HOST"]);
        Assert.Equal("b", Deployment.Get("MADE_UP"));
        Assert.Equal("", Deployment.Get("NOBODY_SET_THIS"));
        Assert.Empty(Deployment.Read(file + ".missing"));

        File.Delete(file);
    }
}
