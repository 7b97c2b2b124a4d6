using OrvoFramework.Game;

namespace OrvoGame.UI;

/// <summary>A window whose child "Dialog" pops up and shrinks away. Meanwhile the world stands still.</summary>
public abstract class DialogUI(UIDepthMode mode, int index) : BaseUI(mode, index)
{
    private SceneObject? _dialogTrans;
    private Tween? _opening;

    public SceneObject DialogTrans => _dialogTrans ??= FindChild("Dialog")!;

    public override void OnBack() => UIQueueHelper.Close(this);

    protected override void OnPlayOpenAnimation(Action callback)
    {
        DialogTrans.LocalScale = new Vector3(0.65f, 0.65f, 1);
        _opening = Tween.On(DialogTrans)
            .Scale(new Vector3(1.07f, 1.07f, 1), 0.12f, Ease.OutCubic)
            .Scale(1, 0.23f, Ease.OutBack)
            .Call(callback);
        AudioManager.PlaySound(Configure.Audio.DialogOpenUri);
    }

    protected override void OnPlayCloseAnimation(Action callback)
    {
        _opening?.Stop();
        Tween.On(DialogTrans).Scale(new Vector3(0.1f, 0.1f, 1), 0.26f, Ease.InBack).Call(callback);
        AudioManager.PlaySound(Configure.Audio.DialogCloseUri);
    }
}
