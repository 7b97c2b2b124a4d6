/*
 * Brings the kernel's managers up, drives them tick by tick and takes them down again. Startup
 * hands each manager's own start-up to Start, which logs the name and any failure, while Tick
 * passes on the frame time and Shutdown walks the start order backwards. Nothing is stored here,
 * so the fixed order of the calls is what callers rely on.
 */
using OrvoFramework.Core.Async.Group;
using OrvoFramework.Core.Async.Task;
using OrvoFramework.Core.Async.Timer;
using OrvoFramework.Core.Event;
using OrvoFramework.Core.Log;
using OrvoFramework.Core.Motion;
using OrvoFramework.Core.Net.Tcp;
using OrvoFramework.Core.ObjectPool;

namespace OrvoFramework.Core;

/// <summary>The kernel's managers, in the order in which they depend on each other.</summary>
public static class OrvoCoreManager
{
    public static bool Startup(Component hostComponent)
    {
        // The chain stops at the first false: managers after a failed one are not started, while
        // the earlier ones stay up.
        return Start(nameof(EventManager), EventManager.Startup)
            && Start(nameof(ObjectPoolManager), ObjectPoolManager.Startup)
            && Start(nameof(GroupManager), GroupManager.Startup)
            && Start(nameof(TaskManager), () => TaskManager.Startup(hostComponent))
            && Start(nameof(TimerManager), TimerManager.Startup)
            && Start(nameof(MotionManager), MotionManager.Startup)
            && Start(nameof(NetManager), NetManager.Startup);
    }

    public static void Tick(float deltaTime)
    {
        GroupManager.Tick(deltaTime);
        TaskManager.Tick(deltaTime);
        TimerManager.Tick(deltaTime);
        MotionManager.Tick(deltaTime);
        NetManager.Tick(deltaTime);
    }

    public static void Shutdown()
    {
        // After a failed Startup this also reaches managers that were not started.
        NetManager.Shutdown();
        MotionManager.Shutdown();
        TimerManager.Shutdown();
        TaskManager.Shutdown();
        GroupManager.Shutdown();
        ObjectPoolManager.Shutdown();
        EventManager.Shutdown();
    }

    internal static bool Start(string name, Func<bool> startup)
    {
        OLogger.OInfo(name + " Startup");
        if (startup())
            return true;
        OLogger.OError(name + " Startup Failed");
        return false;
    }
}
