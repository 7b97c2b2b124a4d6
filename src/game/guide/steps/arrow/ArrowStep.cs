using OrvoFramework.Core.Async.Timer;
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.DataHandler.Guide;
using OrvoGame.Helper;
using OrvoGame.UI;

namespace OrvoGame.Guide;

/// <summary>
/// A hint: an arrow beside a button, while everything else works. It is seen only while nothing else tells the player
/// what to do: neither a banner nor a talk, a hand or another arrow.
/// </summary>
public abstract class ArrowStep : GuideStep
{
    public sealed override bool IsForce => IsGuiding;

    public sealed override bool MayStart => HasButton && IsQuiet && !GuideManager.IsRunning<ArrowStep>();

    /// <summary>Until there is something to point at, the hint waits.</summary>
    protected virtual bool HasButton => true;

    private static bool IsQuiet => HeadUpDataHandler.Peek() is null && !Curtain.IsSeen
        && !GuideManager.IsScreenTaken() && !GuideManager.IsRunning<MapStep>();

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
        OnEnd(TimerManager.AddTimer(0, () => UIHelper.SetActive(arrow, IsQuiet), -1).Stop);
    }
}
