namespace Tolvan.Engine;

/// <summary>Called once, before the component's first frame.</summary>
public interface IStartHook
{
    void OnStart();
}

public interface IFrameHook
{
    void OnFrame();
}

/// <summary>The frame's turn of clips, skeletons and particles, after all updates.</summary>
internal interface IAnimationHook
{
    void OnAnimate();
}

/// <summary>After all updates and animations of the frame.</summary>
public interface ILateFrameHook
{
    void OnLateFrame();
}

public interface IPauseHook
{
    void OnPause(bool paused);
}

/// <summary>Draws with the immediate-mode GUI, in development builds.</summary>
public interface IGuiHook
{
    void OnGui();
}

/// <summary>Told when the object's place, size or scale in the world may have changed.</summary>
public interface IPlacementListener
{
    void OnPlacementChanged();
}

/// <summary>The program ends; runs to its end before the window closes.</summary>
public interface IQuitHook
{
    void OnQuit();
}
