namespace Tolvan.Engine;

/// <summary>The window that the player sees, as far as the engine needs it.</summary>
public interface IWindow
{
    /// <summary>The drawing surface, in pixels.</summary>
    int Width { get; }

    int Height { get; }

    void Minimise();

    /// <summary>Ends the program through the normal quit, once the frame is over.</summary>
    void Close();
}
