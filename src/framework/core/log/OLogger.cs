using System.Globalization;
using EngineLog = Tolvan.Engine.Log;

namespace OrvoFramework.Core.Log;

/// <summary>The log of framework and game. Its one switch also silences the engine's own lines.</summary>
public sealed class OLogger : LoggerBase
{
    private static OLogger _default = GetLogger("Default");
    private static bool _enabled;

    static OLogger() => EnabledDefaultLogger(true);

    private OLogger(string name)
        : base(name)
    {
    }

    /// <summary>Hears every error, also while the log is off.</summary>
    public static event Action<string>? ErrorLogged;

    public static bool Enabled
    {
        get => _enabled;
        set => EnabledDefaultLogger(value);
    }

    public static OLogger GetLogger(string name) => new(name);

    public static void EnabledDefaultLogger(bool value)
    {
        if (value == _enabled)
            return;
        _enabled = value;
        var logger = GetLogger("Default");
        logger.AttachAppender(value ? new LogAppenderConsole(new LogFormatterNormal()) : new LogAppenderEmpty());
        _default = logger;
        EngineLog.Enabled = value;
    }

    public static void OInfo(string? message) => _default.Info(message);

    public static void OInfo(string format, params object?[] args) => _default.Info(format, args);

    /// <summary>Also for what saves, sign-in, cloud, links and reports do when all goes well.</summary>
    public static void OWarning(string? message) => _default.Warning(message);

    public static void OWarning(string format, params object?[] args) => _default.Warning(format, args);

    public static void OError(string? message)
    {
        _default.Error(message);
        if (!_enabled)
            EngineLog.Error(message ?? ""); // prints nothing, but Failed hears it
        ErrorLogged?.Invoke(message ?? "");
    }

    public static void OError(string format, params object?[] args) =>
        OError(string.Format(CultureInfo.InvariantCulture, format, args));

    /// <summary>An error with its message, and below it where it was thrown.</summary>
    public static void OException(Exception exception) => OError($"{exception.Message}\n{exception.StackTrace}");

    public static void OFatal(string? message) => _default.Fatal(message);

    public static void OFatal(string format, params object?[] args) => _default.Fatal(format, args);
}
