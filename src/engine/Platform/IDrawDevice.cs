namespace Tolvan.Engine;

/// <summary>A graphics device, as far as the engine needs it.</summary>
public interface IDrawDevice
{
    /// <summary>On the window.</summary>
    void Draw(DrawMesh mesh);

    /// <summary>Into a picture file of the screen's size.</summary>
    void Save(DrawMesh mesh, string path);
}
