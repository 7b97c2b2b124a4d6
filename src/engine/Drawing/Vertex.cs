using System.Runtime.InteropServices;

namespace Tolvan.Engine;

/// <param name="Color">Not premultiplied, 8 bits each: red lowest, alpha highest.</param>
/// <param name="Shading">A <see cref="Tolvan.Engine.Shading"/>, and from 256 on the light of the mouse.</param>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct Vertex(Vector2 Position, Vector2 Uv, uint Color, uint Shading);
