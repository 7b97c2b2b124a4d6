/*
 * Collects the engine's log messages and shows them as a filtered list with details of the
 * selected one. HandleLog, subscribed in the constructor and dropped in Dispose, fills a bounded
 * list whether or not the page is open. Draw runs toolbar, list and detail in this order: the list
 * recounts the filters and settles which entry is selected, and the detail pane then shows it. The
 * counts in the toolbar are therefore those of the previous draw.
 */
using EngineLog = Tolvan.Engine.Log;

namespace OrvoFramework.Extend.Debug;

/// <summary>The console: what was logged since the overlay was made.</summary>
public sealed class LogDebuggerItem : BaseDebuggerDrawItem
{
    /// <summary>An error in every frame must not fill the memory.</summary>
    public const int MostLogs = 2000;

    private static readonly GuiStyle Switch = Gui.Skin.Toggle with { FontSize = 10, Alignment = Alignment.Center };
    private static readonly GuiStyle Line = Gui.Skin.Toggle with { FontSize = 10 };
    private static readonly GuiStyle Detail = new() { FontSize = 10 };

    private readonly List<LogInfo> _logs = [];
    private readonly Filter _info = new("Info", 65);
    private readonly Filter _warning = new("Warning", 80);
    private readonly Filter _error = new("Error", 65);
    private Vector2 _scrollPosition;
    private Vector2 _traceScrollPosition;
    /// <summary>
    /// The selected entry, or null. It is compared by reference, so of two equal messages only one
    /// is selected.
    /// </summary>
    private LogInfo? _traceNode;
    private bool _isLock = true;

    public LogDebuggerItem() => EngineLog.Subscribe(HandleLog);

    public static string GetLogMsg(LogInfo log) => log.Type switch
    {
        LogKind.Error or LogKind.Exception => $"<color=Red>{log.Message}</color>",
        LogKind.Assert or LogKind.Log => $"<color=White>{log.Message}</color>",
        LogKind.Warning => $"<color=Yellow>{log.Message}</color>",
        _ => "",
    };

    /// <summary>When it is full, plain lines make room first.</summary>
    public void HandleLog(string message, string stackTrace, LogKind type)
    {
        // The trace is cut off the message, or the detail pane would show it twice: "Boom", a line
        // break and the trace become "Boom".
        if (stackTrace != "" && message.EndsWith(stackTrace, StringComparison.Ordinal)) // as that of an exception does
            message = message[..^stackTrace.Length].TrimEnd();
        // At 2000 entries the first plain line among the oldest 1000 goes. If there is none,
        // FindIndex gives -1, which Max turns into 0, and the oldest entry goes, whatever its
        // kind.
        if (_logs.Count == MostLogs)
            _logs.RemoveAt(Math.Max(0, _logs.FindIndex(0, MostLogs / 2, static log => log.Type == LogKind.Log)));
        _logs.Add(new LogInfo(message, stackTrace, type));
    }

    public override void Dispose() => EngineLog.Unsubscribe(HandleLog);

    public override void Draw()
    {
        DrawToolBar();
        DrawLogsList();
        DrawDetail();
    }

    private void DrawToolBar()
    {
        using var row = Gui.Row();
        // The selection needs no reset here: DrawLogsList, next in the same Draw, finds no line
        // for it and drops it.
        if (Gui.Button("<b>Clear</b>", width: 50, height: 25))
            _logs.Clear();
        _isLock = Gui.Toggle(_isLock, "Lock", Switch, 50, 25);
        Gui.FlexibleSpace();
        _info.Draw();
        _warning.Draw();
        _error.Draw();
    }

    private void DrawLogsList()
    {
        // Set again in each draw, so that the list stays at its newest line until "Lock" is
        // switched off.
        if (_isLock)
            _scrollPosition.Y = float.MaxValue;
        using var box = Gui.Column(Gui.Skin.Box);
        using var view = Gui.Scroll(ref _scrollPosition);
        // Counting from zero in each draw keeps the numbers right after lines were cleared or
        // dropped.
        _info.Count = _warning.Count = _error.Count = 0;
        var isFound = false;
        foreach (var log in _logs)
        {
            // Admits must run first and for each line, since it also counts the hidden ones. An
            // exception has no filter, and null == false doesn't hold, so it goes on to the
            // toggle. The toggle returns true for the line that is selected and for one that was
            // just clicked.
            if (FilterOf(log.Type)?.Admits() == false || !Gui.Toggle(log == _traceNode, log.Colored, Line))
                continue;
            isFound = true;
            // A line other than the selected one was clicked: it takes over, and its trace starts
            // at the top.
            if (log != _traceNode)
                (_traceNode, _traceScrollPosition) = (log, Vector2.Zero);
        }

        // No visible line is on: the selected one was clicked off, filtered out, cleared or
        // dropped to make room.
        if (!isFound)
            _traceNode = null;
    }

    private void DrawDetail()
    {
        using var box = Gui.Column(Gui.Skin.Box);
        using var view = Gui.Scroll(ref _traceScrollPosition, height: 100);
        // The box is drawn even when nothing is selected, so the layout doesn't jump with the
        // first click.
        if (_traceNode is not { } log)
            return;
        using (Gui.Row())
        {
            Gui.Label($"<b>{log.Colored}</b>", Detail);
            using (Gui.Column())
                if (Gui.Button("Copy", width: 60, height: 30))
                    Host.Device.Clipboard = log.Message + Environment.NewLine + log.StackTrace + Environment.NewLine;
        }

        Gui.Label(log.StackTrace, Detail);
    }

    /// <summary>Exceptions can't be hidden.</summary>
    private Filter? FilterOf(LogKind type) => type switch
    {
        LogKind.Error or LogKind.Assert => _error,
        LogKind.Warning => _warning,
        LogKind.Log => _info,
        _ => null,
    };

    /// <summary>
    /// The texts never change, so the coloured one is made on first use and kept; the list then
    /// needn't build it in each draw.
    /// </summary>
    public sealed class LogInfo(string message, string stackTrace, LogKind type)
    {
        public string Message { get; } = message;

        public string StackTrace { get; } = stackTrace;

        public LogKind Type { get; } = type;

        /// <summary>Without the line break that some messages end in.</summary>
        internal string Colored => field ??= GetLogMsg(new LogInfo(Message.TrimEnd(), StackTrace, Type));
    }

    private sealed class Filter(string name, float width)
    {
        private bool _isOn = true;

        public int Count { get; set; }

        public void Draw() => _isOn = Gui.Toggle(_isOn, $"{name}({Count})", Switch, width, 25);

        /// <summary>Counts one more message, shown or not.</summary>
        public bool Admits()
        {
            Count++;
            return _isOn;
        }
    }
}
