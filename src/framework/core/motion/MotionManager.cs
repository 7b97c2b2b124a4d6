using OrvoFramework.Core.Base;

namespace OrvoFramework.Core.Motion;

/// <summary>
/// Runs motions until they end, are abandoned or lose their master. A motion started since the last tick is not
/// found yet, so abandoning a master's motions spares the one just started.
/// </summary>
public static class MotionManager
{
    private static readonly ListEx<BaseMotion> MotionList = [];

    public static bool Startup()
    {
        MotionList.Clear();
        return true;
    }

    public static void Shutdown() => MotionList.Clear();

    /// <summary>Enters the motion now; it moves from the next tick on. Null when there is nothing to move.</summary>
    public static BaseMotion? ExecuteMotion(SceneObject? master, BaseMotion? motion)
    {
        if (!master.Exists() || motion is null)
            return null;
        motion.Master = master;
        motion.Enter();
        MotionList.Add(motion);
        return motion;
    }

    public static List<BaseMotion> GetMotion(SceneObject? master)
    {
        var motions = new List<BaseMotion>();
        foreach (var motion in MotionList)
            if (motion.Master == master && !motion.IsEnd)
                motions.Add(motion);
        return motions;
    }

    public static bool HasExecuteMotion(SceneObject? master) => GetMotion(master).Count > 0;

    public static void Abandon(BaseMotion? motion) => motion?.Stop();

    public static void AbandonMotion(SceneObject? master)
    {
        foreach (var motion in GetMotion(master))
            motion.Stop();
    }

    public static void Tick(float deltaTime) => MotionList.Foreach(TickMotion, deltaTime);

    private static void TickMotion(BaseMotion motion, float deltaTime)
    {
        if (motion.Master.Exists() && !motion.IsEnd)
        {
            motion.Tick(deltaTime);
            return;
        }
        if (motion.Master.Exists())
            motion.Exit();
        MotionList.Remove(motion);
    }
}
