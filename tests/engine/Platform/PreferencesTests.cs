/*
 * Checks that preferences are readable at once, are saved by the end of a frame and outlive
 * failures of the disk. Restart starts the host anew on the same folder, so what a test reads
 * afterwards comes from the file. The constructor does this once for a first host, and Dispose
 * removes the folder.
 */
namespace Tolvan.Engine.Tests;

public sealed class PreferencesTests : IDisposable
{
    private readonly Folders _folders = Folders.Temporary();

    public PreferencesTests() => Restart();

    /// <summary>
    /// The name hides System.IO.File inside this class, so that type is written out in full below.
    /// </summary>
    private string File => Path.Combine(_folders.Persistent, "preferences.json");

    [Fact]
    public void ValuesAreKnownAtOnceAndKeptFromTheEndOfTheFrameOn()
    {
        var preferences = Host.Preferences;
        preferences.Set("music", 0);
        preferences.Set("name", "\u00e4 \"b\"\n");
        preferences.Set("gone", 1);
        preferences.Delete("gone");
        // A stored 0 must be told apart from a missing value, hence the default of 1.
        Assert.Equal((0, 7), (preferences.GetInt("music", 1), preferences.GetInt("other", 7)));
        Assert.False(System.IO.File.Exists(File));

        Host.Step(0);
        Restart();
        preferences = Host.Preferences;
        Assert.Equal((0, "\u00e4 \"b\"\n"), (preferences.GetInt("music", 1), preferences.GetText("name")));
        Assert.False(preferences.Has("gone"));
    }

    [Fact]
    public void WhatIsSetWhileMinimisedOrAtTheEndIsKeptToo()
    {
        Host.SetPaused(true);
        // The value is set inside a frame that runs while paused, and no quit follows that could
        // save it instead.
        Host.MainThread.Post(static () => Host.Preferences.Set("paused", 1));
        Host.Step();
        Restart();
        Assert.True(Host.Preferences.Has("paused"));

        new SceneObject("").Add<SetsAtQuit>();
        Host.Quit();
        Restart();
        Assert.True(Host.Preferences.Has("quit"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AWriteThatHasFailedIsMadeUpFor(bool quits)
    {
        // A folder in the draft's place makes the first write fail. Nothing is set afterwards, so
        // the later step or the quit has to remember that a write is still owed.
        var obstacle = Directory.CreateDirectory(AtomicFile.DraftOf(File));
        Host.Preferences.Set("music", 2);
        Host.Step(0);
        obstacle.Delete();

        if (quits)
            Host.Quit();
        else
            Host.Step(31);
        Restart();
        Assert.Equal(2, Host.Preferences.GetInt("music"));
    }

    [Fact]
    public void TheyAreWrittenAnewAfterTheirFolderWasDeleted()
    {
        Host.Preferences.Set("music", 2);
        Host.Step(0);
        // No value has changed since the last write, so the quit must notice the missing file by
        // itself.
        Directory.Delete(_folders.Persistent, recursive: true);

        Host.Quit();
        Restart();
        Assert.Equal(2, Host.Preferences.GetInt("music"));
    }

    [Fact]
    public async Task AFileThatOthersHoldForAMomentCostsNoValueAndNoFrame()
    {
        Host.Preferences.Set("music", 2);
        Host.Quit();
        Host.Start(new HostSetup { Folders = _folders, HasThreads = true });
        var scanner = new FileStream(File, FileMode.Open, FileAccess.ReadWrite, FileShare.None);
        var release = Task.Delay(100).ContinueWith(_ => scanner.Dispose());
        // The file is locked for about 100 ms, and the read has to wait for it instead of falling
        // back to the default.
        Assert.Equal(2, Host.Preferences.GetInt("music"));
        await release;

        System.IO.File.Delete(File);
        var obstacle = Directory.CreateDirectory(File);
        Host.Preferences.Set("music", 3);
        // The obstacle goes only after this step returns, so the step cannot wait for the write.
        // The file then appears without another step, which leaves the work to another thread.
        Host.Step(0);
        obstacle.Delete();
        Assert.True(SpinWait.SpinUntil(() => System.IO.File.Exists(File), 10_000));
        Host.Quit();
        Restart();
        Assert.Equal(3, Host.Preferences.GetInt("music"));
    }

    [Theory]
    [InlineData("{\"music\": \"1\"")]
    [InlineData("{\"music\": 1}")]
    [InlineData("[]")]
    [InlineData("")]
    public void ADamagedFileIsSetAside(string content)
    {
        Directory.CreateDirectory(_folders.Persistent);
        // Written after the host has started and still noticed, so the file is read on first use.
        // Well-formed JSON counts as damaged too if it is a list or holds a bare number.
        System.IO.File.WriteAllText(File, content);
        Assert.Equal(5, Host.Preferences.GetInt("music", 5));
        Assert.Equal(content, System.IO.File.ReadAllText(File + ".damaged"));
        Host.Preferences.Set("music", 2);
        Host.Preferences.Flush();
        Restart();
        Assert.Equal(2, Host.Preferences.GetInt("music"));
    }

    public void Dispose()
    {
        // A test that saved nothing may have no folder, and deleting a missing one throws.
        if (Directory.Exists(_folders.Persistent))
            Directory.Delete(_folders.Persistent, recursive: true);
    }

    private void Restart() => Host.Start(new HostSetup { Folders = _folders });

    private sealed class SetsAtQuit : Component, IQuitHook
    {
        public void OnQuit()
        {
            // Quitting again from within a quit must neither loop nor save too early, as the value
            // is set only afterwards.
            Host.Quit();
            Host.Preferences.Set("quit", 1);
        }
    }
}
