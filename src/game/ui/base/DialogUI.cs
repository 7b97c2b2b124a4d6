using OrvoFramework.Game;

namespace OrvoGame.UI;

/// <summary>
/// A window whose child "Dialog" pops up and shrinks away. Meanwhile the world stands still. While it pops up it takes
/// no press: that one was meant for what lay there before.
/// </summary>
public abstract class DialogUI(UIDepthMode mode, int index) : BaseUI(mode, index)
{
    private SceneObject? _dialogTrans;
    private Tween? _opening;

    public SceneObject DialogTrans => _dialogTrans ??= FindChild("Dialog")!;

    /// <summary>It wants an answer: a tap beside it is none.</summary>
    protected virtual bool IsQuestion => false;

    public override void OnBack() => UIQueueHelper.Close(this);

    protected override void OnPlayOpenAnimation(Action callback)
    {
        if (!IsQuestion)
            this.CloseBeside();
        this.SwallowDoubleClick();
        _opening = DialogMotion.PopUp(DialogTrans, callback);
    }

    protected override void OnPlayCloseAnimation(Action callback) =>
        DialogMotion.ShrinkAway(this, DialogTrans, _opening, callback);
}
