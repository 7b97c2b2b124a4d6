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
        var count = _running.Count;
        for (var i = 0; i < count; i++)
            if (!_running[i].IsOver)
                Guard.Run((Tween: _running[i], time), static item => item.Tween.Advance(item.time));
        _running.RemoveAll(static tween => tween.IsOver);
    }
}
