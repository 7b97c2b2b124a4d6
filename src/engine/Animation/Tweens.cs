/*
 * Holds the running tweens and advances them once per Tick; stopping merely marks a tween, and
 * Tick removes it after its loop.
 */
namespace Tolvan.Engine;

internal sealed class Tweens
{
    private readonly List<Tween> _running = [];

    public void Add(Tween tween) => _running.Add(tween);

    public void StopAll(SceneObject? target)
    {
        foreach (var tween in _running)
            if (tween.Target == target)
                tween.Stop();
    }

    /// <summary>Those started meanwhile begin in the next frame.</summary>
    public void Tick(float time)
    {
        // Callbacks may add tweens during the loop; a foreach would throw then, while an index up
        // to the old count doesn't.
        var count = _running.Count;
        for (var i = 0; i < count; i++)
            if (!_running[i].IsOver)
                Advance(_running[i], time);
        _running.RemoveAll(static tween => tween.IsOver);
    }

    private static void Advance(Tween tween, float time)
    {
        try
        {
            tween.Advance(time);
        }
        catch (Exception exception)
        {
            // Stopped, a failing tween can't throw again next frame, and the others go on.
            tween.Stop();
            Log.Exception(exception);
        }
    }
}
