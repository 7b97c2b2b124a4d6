namespace OrvoFramework.Helper;

/// <summary>Measures code by hand, in a tree of scopes named by paths like "World/Npc".</summary>
public static class ProfilerHelper
{
    private static ProfilerElement _root = CreateRoot();

    /// <summary>Whether named scopes are measured.</summary>
    public static bool Enable { get; set; } = true;

    public static void Clear() => _root = CreateRoot();

    public static ProfilerElement Get(string path)
    {
        var element = _root;
        foreach (var type in path.Split('/'))
            element = element.AddChild(path, type);
        return element;
    }

    public static void Begin() => _root.Begin();

    public static void End() => _root.End();

    public static void Begin(string name)
    {
        if (Enable)
            Get(name).Begin();
    }

    public static void End(string name)
    {
        if (Enable)
            Get(name).End();
    }

    public static void Increase(string name, int count = 1)
    {
        if (Enable)
            Get(name).Increase(count);
    }

    public static double GetAverageTime(string name) => Get(name).GetAverageTime();

    public static double GetTotalTime(string name) => Get(name).GetTotalTime();

    public static int GetCount(string name) => Get(name).GetCount();

    public static int GetMaxCount(string name) => Get(name).GetMaxCount();

    public static double GetTotalTime() => _root.GetTotalTime();

    public static double SumTotalTime() => _root.SumTotalTime();

    public static List<ProfilerElement> GetSortElements() => _root.GetSortElements();

    public static void Tick() => _root.Tick();

    public static void Display() => _root.Display();

    private static ProfilerElement CreateRoot() => new("Game", "Game");
}
