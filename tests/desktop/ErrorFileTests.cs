namespace Tolvan.Desktop.Tests;

public sealed class ErrorFileTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("tolvan-errors-").FullName;

    public void Dispose()
    {
        Log.Enabled = true;
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void ASilentLogLeavesATraceWithoutFoldersOrAddressesAndFloodsNothing()
    {
        Log.Enabled = false;
        var file = new ErrorFile(_folder);
        for (var i = 0; i < 50; i++)
            Guard.Run(static () => throw new IOException(@"No room for '/home/ann lee/save.ob' and C:\Users\Ann\a.ob"));
        Log.Error("https://ann:word@isles.example/save.zip?sign=77 is silent");
        Log.Warning("no error");
        for (var i = 0; i < 300; i++)
            Log.Error($"MailUI/Dialog is missing ({i})");
        file.NoteLast(new InvalidOperationException("It ends"));
        file.Dispose();
        Log.Error("too late");

        var text = File.ReadAllText(file.Place);
        Assert.Contains($"Tolvan {AppInfo.Version}", text);
        Assert.Contains("System.IO.IOException: No room for 'save.ob' and a.ob\n   at ", text);
        Assert.Contains("\nhttps is silent\n", text);
        Assert.Contains("MailUI/Dialog is missing (2)", text);
        Assert.EndsWith("\nSystem.InvalidOperationException: It ends\n\n", text);
        Assert.Equal(6, text.Split("\n\n", StringSplitOptions.RemoveEmptyEntries).Length);
        Assert.DoesNotContain(Environment.CurrentDirectory.Split("artifacts")[0], text);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhatCouldNotBeWrittenFollowsLater(bool withTheNextError)
    {
        var file = new ErrorFile(_folder);
        var obstacle = Directory.CreateDirectory(file.Place);
        Log.Error("The disk is full");
        Thread.Sleep(200); // by then it has been tried
        obstacle.Delete();
        if (withTheNextError)
            Log.Error("It has room");
        file.Dispose();

        var errors = File.ReadAllText(file.Place).Split("\n\n", StringSplitOptions.RemoveEmptyEntries);
        Assert.EndsWith("\nThe disk is full", errors[0]);
        Assert.Equal(withTheNextError ? 2 : 1, errors.Length);
    }
}
