using OrvoFramework.Game;
using OrvoGame.Helper;

namespace OrvoGame.Guide;

/// <summary>A hint: an arrow beside a button, while everything else works.</summary>
public abstract class ArrowStep : GuideStep
{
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
