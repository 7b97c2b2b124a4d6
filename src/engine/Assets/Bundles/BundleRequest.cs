namespace Tolvan.Engine;

/// <summary>A bundle on its way.</summary>
public sealed class BundleRequest : IWait
{
    /// <summary>Most files are read by then; fifty of them in a row would otherwise cost fifty frames.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromMilliseconds(2);

    private readonly string _path;
    private readonly Task<Bundle?> _reading;
    private readonly int _frame = Host.Clock.Frame;
    private bool _hasWaited;

    internal BundleRequest(string path)
    {
        _path = path;
        _reading = Task.Run(() => Read(path));
    }

    internal BundleRequest(Bundle bundle)
    {
        _path = bundle.Path;
        _reading = Task.FromResult<Bundle?>(bundle);
        Bundle = bundle;
        IsTaken = true;
    }

    /// <summary>Null until the request is over, and when the file is missing or broken.</summary>
    public Bundle? Bundle { get; private set; }

    /// <summary>With a hand-driven clock that is so from the next frame on, whatever the disk does.</summary>
    public bool IsOver
    {
        get
        {
            if (!IsTaken && IsReady())
                Finish();
            return IsTaken;
        }
    }

    private bool IsTaken { get; set; }

    internal Bundle? Finish()
    {
        if (IsTaken)
            return Bundle;
        IsTaken = true;
        Bundle = _reading.GetAwaiter().GetResult();
        Host.Bundles.Take(_path, Bundle);
        return Bundle;
    }

    private bool IsReady()
    {
        if (Host.Setup.Clock is HandClock)
            return Host.Clock.Frame > _frame;
        if (_hasWaited)
            return _reading.IsCompleted;
        _hasWaited = true;
        return _reading.Wait(Patience);
    }

    private static Bundle? Read(string path)
    {
        try
        {
            return File.Exists(path) ? BundleReader.Read(path) : null;
        }
        catch (Exception fault)
        {
            Log.Error($"{path}: {fault.Message}");
            return null;
        }
    }
}
