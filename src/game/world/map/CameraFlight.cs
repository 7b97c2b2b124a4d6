namespace OrvoGame.World.Map;

/// <summary>A move of the camera that the game has ordered.</summary>
internal sealed class CameraFlight(CameraView view, Vector2 target, float size, float time, Action<bool>? finished)
{
    private readonly Vector2 _start = view.Center;
    private readonly float _startScale = view.Scale;
    private readonly float _targetScale = size == view.Size ? view.Scale : CameraDefine.SizeToScale(size);
    private float _timer;

    public bool HasArrived => _timer >= time;

    public void Tick(float deltaTime)
    {
        _timer += deltaTime;
        var part = HasArrived ? 1 : _timer / time;
        // It is the height in view that changes evenly.
        var scale = _startScale / float.Lerp(1, _startScale / _targetScale, part);
        view.Set(Vector2.Lerp(_start, target, part), _startScale == _targetScale ? _startScale : scale);
    }

    public void Finish(bool hasArrived) => finished?.Invoke(hasArrived);
}
