using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Tolvan.Desktop;

/// <summary>MonoGame's graphics alone, without its game loop. Its own window stays hidden.</summary>
public sealed class Graphics : IDisposable
{
    private readonly Game _game = new();

    public Graphics()
    {
        var manager = new GraphicsDeviceManager(_game)
        {
            GraphicsProfile = GraphicsProfile.HiDef,
            PreferredDepthStencilFormat = DepthFormat.None,
        };
        ((IGraphicsDeviceManager)manager).CreateDevice();
        Device = manager.GraphicsDevice;
    }

    public GraphicsDevice Device { get; }

    public void Dispose() => _game.Dispose();
}
