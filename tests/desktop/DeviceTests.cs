namespace Tolvan.Desktop.Tests;

public sealed class DeviceTests : IDisposable
{
    private readonly string _path = Environment.GetEnvironmentVariable("PATH")!;
    private readonly string _current = Environment.CurrentDirectory;
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("tolvan-device-");

    public void Dispose()
    {
        Environment.SetEnvironmentVariable("PATH", _path);
        Environment.CurrentDirectory = _current;
        _folder.Delete(recursive: true);
    }

    [Fact]
    public void AProgramInTheCurrentFolderIsNeverRun()
    {
        if (!OperatingSystem.IsLinux())
            return;
        Environment.CurrentDirectory = Plant("planted");
        var device = new Device(null!);

        Environment.SetEnvironmentVariable("PATH", ":.:missing");
        Assert.False(device.Open(new Uri("https://tolvan.example")));
        Environment.SetEnvironmentVariable("PATH", $".:{Plant("real")}");
        Assert.True(device.Open(new Uri("https://tolvan.example")));

        var ran = Path.Combine(_folder.FullName, "ran");
        Assert.True(SpinWait.SpinUntil(() => File.Exists(ran) && File.ReadAllText(ran) != "", 5000));
        Assert.Equal("real https://tolvan.example/\n", File.ReadAllText(ran));
    }

    private string Plant(string name)
    {
        var folder = _folder.CreateSubdirectory(name).FullName;
        var program = Path.Combine(folder, "xdg-open");
        File.WriteAllText(program, $"#!/bin/sh\necho {name} $1 >> {_folder.FullName}/ran\n");
        if (!OperatingSystem.IsWindows())
            File.SetUnixFileMode(program, UnixFileMode.UserRead | UnixFileMode.UserExecute);
        return folder;
    }
}
