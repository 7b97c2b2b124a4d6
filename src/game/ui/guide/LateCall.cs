namespace OrvoGame.UI.Guide;

/// <summary>Calls in every frame, when everything else has moved.</summary>
internal sealed class LateCall(Action call) : Component, ILateFrameHook
{
    void ILateFrameHook.OnLateFrame() => call();
}
