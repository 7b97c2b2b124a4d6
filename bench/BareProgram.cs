/*
 * Captures the quads of a DrawList once and redraws them with a single SpriteBatch, as a baseline
 * for the engine's own frames. The constructor hands itself to the list as a device, and the Save
 * callback turns each visible quad into a Picture. Draw then only replays those pictures, so later
 * changes of the scene don't reach it.
 */
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
using Tolvan.Engine;
using Color = Microsoft.Xna.Framework.Color;

namespace Tolvan.Bench;

/// <summary>The quads that the engine shows, drawn again the plain way.</summary>
internal sealed class BareProgram : IDrawDevice
{
    private readonly List<Picture> _pictures = [];
    private readonly GraphicsDevice _device;
    private readonly SpriteBatch _batch;

    public BareProgram(GraphicsDevice device, DrawList list)
    {
        _device = device;
        _batch = new SpriteBatch(device);
        list.Save(this, "");
    }

    public int Count => _pictures.Count;

    public void Draw()
    {
        _device.Clear(Color.Black);
        // Deferred sorting keeps the captured order, so overlapping quads still cover each other
        // rightly.
        _batch.Begin(SpriteSortMode.Deferred, BlendState.AlphaBlend, SamplerState.LinearClamp);
        foreach (var picture in _pictures)
            _batch.Draw(picture.Page, picture.Place, picture.Part, picture.Color, 0, Vector2.Zero, picture.Scale, SpriteEffects.None, 0);
        _batch.End();
    }

    void IDrawDevice.Draw(DrawMesh mesh)
    {
    }

    void IDrawDevice.Save(DrawMesh mesh, string path)
    {
        var screen = new System.Numerics.Vector2(Host.Screen.Width, Host.Screen.Height);
        foreach (var run in mesh.Runs)
            for (var quad = run.FirstQuad; quad < run.FirstQuad + run.QuadCount; quad++)
            {
                // Each quad has four vertices in a row; 1 and 3 are opposite corners, here top
                // left and bottom right on screen.
                var corner = mesh.Vertices[4 * quad + 1];
                var opposite = mesh.Vertices[4 * quad + 3];
                var from = System.Numerics.Vector2.Transform(corner.Position, run.ToScreen);
                var to = System.Numerics.Vector2.Transform(opposite.Position, run.ToScreen);
                // Clip space runs from -1 to 1 with Y upwards, so a quad wholly past one edge is
                // left out and not counted.
                if (from.X > 1 || to.X < -1 || from.Y < -1 || to.Y > 1)
                    continue;
                var (page, size) = ((Texture2D)run.Page.DeviceTexture!, new System.Numerics.Vector2(run.Page.Width, run.Page.Height));
                var part = (corner.Uv * size, (opposite.Uv - corner.Uv) * size);
                // Moves clip space to pixels with Y downwards: (-1, 1) becomes (0, 0), and (0, 0)
                // the middle of the screen.
                var place = (new System.Numerics.Vector2(from.X + 1, 1 - from.Y) / 2) * screen;
                var area = new System.Numerics.Vector2(to.X - from.X, from.Y - to.Y) / 2 * screen;
                // SpriteBatch wants a scale instead of a size: 64 texels shown 16 pixels wide give
                // 0.25.
                _pictures.Add(new Picture(
                    page,
                    new Vector2(place.X, place.Y),
                    new Rectangle((int)part.Item1.X, (int)part.Item1.Y, (int)part.Item2.X, (int)part.Item2.Y),
                    new Vector2(area.X / part.Item2.X, area.Y / part.Item2.Y),
                    Color.White));
            }
    }

    private readonly record struct Picture(Texture2D Page, Vector2 Place, Rectangle Part, Vector2 Scale, Color Color);
}
