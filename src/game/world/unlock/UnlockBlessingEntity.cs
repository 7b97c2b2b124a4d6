/*
 * Flies one load of blessing along a curve and pours it out on arrival. MoveTo lays the curve from
 * the current position and must come before the first Tick that moves the light. Tick advances it,
 * turns to another tile when its own needs nothing more, and ends by clearing IsAlive, on which
 * the layer deletes it.
 */
using OrvoFramework.Core.BezierCurve;
using OrvoFramework.Game;
using Resource;

namespace OrvoGame.World.Unlock;

/// <summary>A light that carries blessing to a dead tile in a curve; heavier ones are larger and slower.</summary>
public sealed class UnlockBlessingEntity : WorldBaseEntity
{
    private const float BaseScale = 0.4f;
    private const float ScalePerLevel = 0.15f;
    private const float Speed = 4;
    private const float SpeedSpread = 0.4f;

    private readonly UnlockBlessingLayer _layer;
    private readonly int _value;
    private Vector2Int _lockPos;
    private IBezierCurve? _bezierCurve;
    private float _moveTime;
    private float _currTime;

    public UnlockBlessingEntity(string name, SceneObject trans, UnlockBlessingLayer layer, int value)
        : base(name, trans)
    {
        _layer = layer;
        _value = value;
        SfxManager.PlayParticleSfx(trans, ResDefine.SfxWorld.EffLifePower, isLoop: true);
        Scale = new Vector2(BaseScale + ScalePerLevel * BlessingLevel.Of(value));
    }

    /// <summary>As it is saved.</summary>
    public int[] Load => [_lockPos.X, _lockPos.Y, _value];

    public override void Tick(float deltaTime)
    {
        if (_layer.GetWorld().UnlockSys.GetNeedBlessing(_lockPos) == 0)
        {
            FindNewTarget();
            return;
        }
        _currTime += deltaTime;
        if (_currTime < _moveTime)
        {
            Position = _bezierCurve!.Lerp(_currTime / _moveTime);
            return;
        }
        // Cleared before pouring: Archive saves living lights only, and Pour hands the load on.
        IsAlive = false;
        _layer.Pour(_lockPos, _value);
    }

    public void MoveTo(Vector2Int target)
    {
        var (begin, end) = (Position, _layer.GetWorldPosition(target));
        var heading = MathF.Atan2(end.Y - begin.Y, end.X - begin.X);
        // Both control points swerve to the same side, so the curve bows one way.
        var isLeft = Host.Random.Range(0, 100) < 50;
        _bezierCurve = BezierCurveFactory.CreateBezierCurve(
            begin, begin + Swerve(heading, isLeft), end + Swerve(heading, isLeft), end, BezierCurveModulateMode.Out);
        // Level 0 gives 1 and level 4, at scale 1, gives 2.2: at speed 4, a distance of 8 takes 2
        // or 4.4 seconds.
        var weight = (Scale.X - BaseScale) * 2 + 1;
        _moveTime = Vector2.Distance(begin, end) / (Speed + Host.Random.Range(-SpeedSpread, SpeedSpread)) * weight;
        _currTime = 0;
        _lockPos = target;
    }

    /// <summary>One to two units away, anywhere on one side of the heading.</summary>
    private static Vector2 Swerve(float heading, bool isLeft)
    {
        var angle = heading + float.DegreesToRadians(isLeft ? Host.Random.Range(0, 179) : Host.Random.Range(-179, 0));
        return new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * Host.Random.Range(1f, 2f);
    }

    private void FindNewTarget()
    {
        // The pick is even among the three, with no favour for the nearest; when no dead land is
        // left, the load is lost.
        if (_layer.FindNearestDeadPositionList(_lockPos) is { Length: > 0 } targets)
            MoveTo(Host.Random.Pick(targets));
        else
            IsAlive = false;
    }
}
