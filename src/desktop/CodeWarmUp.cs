using System.Reflection;
using System.Runtime.CompilerServices;
using OrvoFramework;
using OrvoGame;
using Tolvan.Engine;

namespace Tolvan.Desktop;

/// <summary>Compiles the game on another thread, so that no first drag, merge, window or save stutters.</summary>
internal static class CodeWarmUp
{
    private const BindingFlags Own = BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic
        | BindingFlags.Static | BindingFlags.Instance;

    private static Thread? _thread;

    /// <summary>Only after loading: before, it would crowd what the start needs out of the start's profile.</summary>
    public static void Start()
    {
        if (_thread is not null)
            return;
        _thread = new Thread(CompileAll) { IsBackground = true, Name = "Warm-up" };
        _thread.Start();
    }

    private static void CompileAll()
    {
        Assembly[] layers = [typeof(Main).Assembly, typeof(OrvoManager).Assembly, typeof(Host).Assembly];
        foreach (var type in layers.SelectMany(static layer => layer.GetTypes()))
            foreach (var method in type.GetMethods(Own).Concat<MethodBase>(type.GetConstructors(Own)))
                if (IsWorthIt(method))
                    Compile(method);
        SearchTiles();
    }

    /// <summary>Collections of our own values are compiled when they are used, as by the first merge.</summary>
    private static void SearchTiles()
    {
        var (open, known) = (new Queue<Vector2Int>(), new HashSet<Vector2Int>());
        for (var x = 0; x < 8; x++)
            open.Enqueue(new Vector2Int(x, 0));
        while (open.TryDequeue(out var tile))
            if (!known.Contains(tile))
                known.Add(tile);
    }

    /// <summary>Code takes memory, and what the compiler adds to a record is hardly ever run.</summary>
    private static bool IsWorthIt(MethodBase method) =>
        !method.ContainsGenericParameters && method.GetMethodBody() is not null
        && !(method.Name is "ToString" or "PrintMembers" or "Deconstruct" or "Equals" or "GetHashCode"
            or "op_Equality" or "op_Inequality" or "<Clone>$" or "get_EqualityContract");

    /// <summary>Runs nothing, not even a static constructor.</summary>
    private static void Compile(MethodBase method)
    {
        _ = method.MethodHandle.GetFunctionPointer(); // without an entry point a virtual method is passed over
        RuntimeHelpers.PrepareMethod(method.MethodHandle);
    }
}
