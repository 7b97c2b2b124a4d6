/*
 * Turns the meshes of a DrawList into a flat list of pictures once, in the constructor, and then
 * draws that list through a single SpriteBatch as often as asked. The class poses as a draw device
 * only to be handed the meshes: Save collects quads instead of writing anything, and the other
 * Draw stays empty.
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
        _batch.Begin(SpriteSortMode.Deferred, BlendState.AlphaBlend, SamplerState.LinearClamp);
        foreach (var picture in _pictures)
            _batch.Draw(
                picture.Page, picture.Place, picture.Part, Color.White, 0, Vector2.Zero, picture.Scale,
                SpriteEffects.None, 0);
        _batch.End();
    }

    void IDrawDevice.Draw(DrawMesh mesh)
    {
    }

    void IDrawDevice.Save(DrawMesh mesh, string path)
    {
        // Six indices make one quad, and sorting by the first of them restores vertex order, which
        // decides what covers what. A quad whose first index is 8 has its opposite corners at
        // vertices 9 and 11.
        var quads = new SortedDictionary<uint, DrawRun>();
        foreach (var run in mesh.Runs)
            for (var i = run.FirstIndex; i < run.FirstIndex + run.IndexCount; i += 6)
                quads.Add(mesh.Indices[i], run);
        foreach (var (corner, run) in quads)
            Add(mesh.Vertices[corner + 1], mesh.Vertices[corner + 3], run);
    }

    private void Add(in Vertex corner, in Vertex opposite, in DrawRun run)
    {
        var from = System.Numerics.Vector2.Transform(corner.Position, run.ToScreen);
        var to = System.Numerics.Vector2.Transform(opposite.Position, run.ToScreen);
        // Screen space runs from -1 to 1 with Y upwards; a quad wholly outside is neither drawn
        // nor counted.
        if (from.X > 1 || to.X < -1 || from.Y < -1 || to.Y > 1)
            return;
        var page = (Texture2D)run.Page.DeviceTexture!;
        var part = new Rectangle(
            (int)(corner.Uv.X * page.Width), (int)(corner.Uv.Y * page.Height),
            (int)((opposite.Uv.X - corner.Uv.X) * page.Width), (int)((opposite.Uv.Y - corner.Uv.Y) * page.Height));
        // Converts to pixels with Y downwards: on a screen of 100 by 200, the point (-0.5, 0.5)
        // lands at (25, 50). The scale is the size in pixels over the size of the part in the
        // texture.
        var half = new Vector2(Host.Screen.Width / 2f, Host.Screen.Height / 2f);
        _pictures.Add(new Picture(
            page,
            new Vector2(from.X + 1, 1 - from.Y) * half,
            part,
            new Vector2(to.X - from.X, from.Y - to.Y) * half / new Vector2(part.Width, part.Height)));
    }

    private readonly record struct Picture(Texture2D Page, Vector2 Place, Rectangle Part, Vector2 Scale);
}
