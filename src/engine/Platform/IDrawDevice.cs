namespace Tolvan.Engine;

/// <summary>A graphics device, as far as the engine needs it.</summary>
public interface IDrawDevice
{
    /// <summary>These, and no longer those named before, may be drawn at any moment: they are fetched ahead.</summary>
    void Expect(IEnumerable<TexturePage> pages)
    {
    }

    /// <summary>On the window.</summary>
    void Draw(DrawMesh mesh);

    /// <summary>Into a picture file of the screen's size.</summary>
    void Save(DrawMesh mesh, string path);
}
