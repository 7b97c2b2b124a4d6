using OrvoFramework.Core.BezierCurve;

namespace OrvoFramework.Core.Motion;

/// <summary>
/// Collects motions in a chain of calls, which <see cref="Flush"/> on the outermost one makes into one.
/// </summary>
public sealed class MotionContainer(MotionContainerType containerType)
{
    private readonly List<BaseMotion> _motionList = [];
    private MotionContainer? _parent;

    public MotionContainer Motion(BaseMotion motion)
    {
        _motionList.Add(motion);
        return this;
    }

    public MotionContainer Wait(float time) => Motion(new WaitTimeMotion(time));

    public MotionContainer Move(float time, Vector3 position, bool isRelative, bool useWorldPosition = false) =>
        Motion(new MoveMotion(time, position, isRelative, useWorldPosition));

    public MotionContainer BezierMove(float time, IBezierCurve bezierCurve) =>
        Motion(new BezierMoveMotion(time, bezierCurve));

    public MotionContainer Scale(float time, Vector3 scale, bool isRelative) =>
        Motion(new ScaleMotion(time, scale, isRelative));

    public MotionContainer Rotate(float time, float angle) => Motion(new RotateMotion(time, angle));

    public MotionContainer Fade(float time, float beginAlpha, float endAlpha) =>
        Motion(new FadeMotion(time, beginAlpha, endAlpha));

    public MotionContainer FadeIn(float time) => Motion(new FadeInMotion(time));

    public MotionContainer FadeOut(float time) => Motion(new FadeOutMotion(time));

    public MotionContainer Callback(Action? callback) => Motion(new CallbackMotion(callback));

    public MotionContainer Callback<T>(Action<T>? callback, T param) => Motion(new CallbackMotion<T>(callback, param));

    public MotionContainer Active(bool value) => Motion(new ActiveMotion(value));

    public MotionContainer Destroy() => Motion(new DestroyMotion());

    public MotionContainer SetPosition(Vector2 position) => Motion(new SetPositionMotion(position));

    public MotionContainer SetScale(Vector2 scale) => Motion(new SetScaleMotion(scale));

    public MotionContainer SetRotation(float angle) => Motion(new SetRotationMotion(angle));

    public MotionContainer SetAlpha(float alpha) => Motion(new SetAlphaMotion(alpha));

    /// <summary>The calls that follow fill the inner container, until it is closed.</summary>
    public MotionContainer BeginSequence(bool isRepeat = false) => Begin(MotionHelper.Sequence(isRepeat));

    public MotionContainer BeginParallel() => Begin(MotionHelper.Parallel());

    /// <summary>Closes an inner container of either kind; an outermost one has no parent to go back to: null.</summary>
    public MotionContainer EndSequence() => _parent?.Motion(Flush())!;

    /// <inheritdoc cref="EndSequence"/>
    public MotionContainer EndParallel() => EndSequence();

    /// <summary>What is added later does not change a motion made before.</summary>
    public BaseMotion Flush() => containerType switch
    {
        MotionContainerType.Sequence => new SequenceMotion([.. _motionList]),
        MotionContainerType.RepeatSequence => new RepeatSequenceMotion([.. _motionList]),
        _ => new ParallelMotion([.. _motionList]),
    };

    private MotionContainer Begin(MotionContainer inner)
    {
        inner._parent = this;
        return inner;
    }
}
