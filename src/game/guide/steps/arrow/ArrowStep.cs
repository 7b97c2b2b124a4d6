using OrvoFramework.Game;
using OrvoGame.DataHandler.Guide;
using OrvoGame.Helper;

namespace OrvoGame.Guide;

/// <summary>
/// A hint: an arrow beside a button, while everything else works. It comes when nothing else tells the player where to
/// go, neither the banner nor another arrow.
/// </summary>
public abstract class ArrowStep : GuideStep
{
    public sealed override bool IsForce => IsGuiding;

    public sealed override bool MayStart => HeadUpDataHandler.Peek() is null && !GuideManager.IsRunning<ArrowStep>();

    /// <summary>Until the step ends, which is at once without that window.</summary>
    protected void ShowArrow<T>(ArrowHelper.ArrowType type, string path)
        where T : BaseUI
    {
        if (UIManager.FindUI<T>() is not { IsClosed: false } window)
        {
            Finish();
            return;
        }

        var arrow = ArrowHelper.PlayArrowSpecial(type, Vector3.Zero, window.FindChild(path)!);
        OnEnd(() => AssetManager.DeleteAsset(arrow));
    }
}
