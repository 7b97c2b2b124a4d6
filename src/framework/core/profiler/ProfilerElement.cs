using System.Globalization;
using OrvoFramework.Core.Log;

namespace OrvoFramework.Helper;

/// <summary>A measured scope of code and the scopes below it.</summary>
public sealed class ProfilerElement(string fullPath, string elementType)
{
    private const int StatisticsCount = 60;

    private readonly double[] _elapsedTime = new double[StatisticsCount];
    private readonly OrderedDictionary<string, ProfilerElement> _childList = [];
    private int _index;
    private double _averageTime;
    private double _totalTime;
    private int _count;
    private int _maxCount;
    private double _beginTime;
    private bool _isEnd;

    public string GetFullPath() => fullPath;

    public string GetElementType() => elementType;

    public double GetAverageTime() => _averageTime;

    public double GetTotalTime() => _totalTime;

    public int GetCount() => _count;

    /// <summary>The most counted within one tick.</summary>
    public int GetMaxCount() => _maxCount;

    /// <summary>Has been measured.</summary>
    public bool IsValid() => _isEnd;

    public void Begin()
    {
        _isEnd = false;
        _beginTime = Host.Clock.RealSeconds;
    }

    public void End()
    {
        var time = Host.Clock.RealSeconds - _beginTime;
        _elapsedTime[_index] += time;
        _totalTime += time;
        _isEnd = true;
    }

    public void Increase(int count) => _count += count;

    public ProfilerElement? GetChild(string type) => _childList.GetValueOrDefault(type);

    public ProfilerElement AddChild(string full, string type)
    {
        if (!_childList.TryGetValue(type, out var child))
            _childList.Add(type, child = new ProfilerElement(full, type));
        return child;
    }

    /// <summary>Ends a measured frame.</summary>
    public void Tick()
    {
        _averageTime = (_averageTime + _elapsedTime.Sum()) / StatisticsCount;
        _index = (_index + 1) % StatisticsCount;
        _elapsedTime[_index] = 0;
        _maxCount = Math.Max(_maxCount, _count);
        _count = 0;
        foreach (var child in _childList.Values)
            child.Tick();
    }

    /// <summary>The children, slowest first.</summary>
    public List<ProfilerElement> GetSortElements() =>
        _childList.Values.OrderByDescending(static child => child._totalTime).ToList();

    public double SumTotalTime() =>
        _childList.Values.Where(static child => child._isEnd).Sum(static child => child._totalTime);

    public void Display()
    {
        DisplayMsg();
        foreach (var child in _childList.Values)
            child.Display();
    }

    public void DisplayMsg()
    {
        if (_isEnd)
            OLogger.OInfo(string.Create(CultureInfo.InvariantCulture, $"[Profiler] {fullPath}  ({_totalTime:0.000}s)"));
    }
}
