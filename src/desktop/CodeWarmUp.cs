using System.Reflection;
using System.Runtime.CompilerServices;
using OrvoFramework;
using OrvoGame;
using Tolvan.Engine;

namespace Tolvan.Desktop;

/// <summary>
/// Compiles on another thread what play on the map will run, so that the first drag or merge doesn't stutter. Not all of
/// the game: code takes memory, and a window may take a little longer the first time.
/// </summary>
public static class CodeWarmUp
{
    private const BindingFlags Own = BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic
        | BindingFlags.Static | BindingFlags.Instance;

    private static readonly string[] Namespaces =
    [
        "OrvoGame.World", "OrvoGame.Helper", "OrvoGame.UI.World", "OrvoFramework.Core.Motion", "Tolvan.Engine",
    ];

    public static void Start() => new Thread(CompileAll) { IsBackground = true, Name = "Warm-up" }.Start();

    private static void CompileAll()
    {
        Type[] types = [.. ((Type[])[typeof(Main), typeof(OrvoManager), typeof(Host)]).SelectMany(TypesBeside)];
        foreach (var name in Namespaces)
            foreach (var type in types.Where(type => type.Namespace?.StartsWith(name, StringComparison.Ordinal) == true))
                foreach (var method in type.GetMethods(Own).Concat<MethodBase>(type.GetConstructors(Own)))
                    Compile(method);
    }

    private static Type[] TypesBeside(Type type) => type.Assembly.GetTypes();

    /// <summary>Runs nothing, not even a static constructor.</summary>
    private static void Compile(MethodBase method)
    {
        if (method.ContainsGenericParameters || method.GetMethodBody() is null)
            return;
        _ = method.MethodHandle.GetFunctionPointer(); // without an entry point a virtual method is passed over
        RuntimeHelpers.PrepareMethod(method.MethodHandle);
    }
}
