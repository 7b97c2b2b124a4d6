/*
 * A colour value with the arithmetic for tinting and fading, and conversions from hex text and to
 * packed bytes. TryParse reads red from the highest byte, while Packed puts it in the lowest, so
 * the two numbers are not interchangeable.
 */
using System.Globalization;

namespace Tolvan.Engine;

/// <summary>Red, green, blue and alpha in 0..1, not premultiplied.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    /// <summary>
    /// White without alpha, so a blend towards White does not pass through grey.
    /// </summary>
    public static readonly Color Clear = new(1, 1, 1, 0);

    /// <summary>8 bits each: red lowest, alpha highest.</summary>
    public uint Packed => Byte(R) | Byte(G) << 8 | Byte(B) << 16 | Byte(A) << 24;

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    public Color WithAlpha(float alpha) => this with { A = alpha };

    /// <summary>
    /// t is not clamped: outside 0..1 the result runs past a or b.
    /// </summary>
    public static Color Lerp(Color a, Color b, float t) =>
        new(a.R + (b.R - a.R) * t, a.G + (b.G - a.G) * t, a.B + (b.B - a.B) * t, a.A + (b.A - a.A) * t);

    /// <summary>"#rrggbb" or "#rrggbbaa", the mark may be missing.</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Color color)
    {
        if (text.StartsWith("#"))
            text = text[1..];
        color = White;
        if (text.Length is not (6 or 8)
            || !uint.TryParse(text, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var value))
            return false;
        // Six digits get full alpha, so both forms are read alike: ff6b6b becomes ff6b6bff.
        if (text.Length == 6)
            value = value << 8 | 0xff;
        color = new Color(
            (value >> 24) / 255f, (value >> 16 & 0xff) / 255f, (value >> 8 & 0xff) / 255f, (value & 0xff) / 255f);
        return true;
    }

    /// <summary>
    /// Adding a half rounds to the nearest step: 0.5 gives 127.5, then 128.
    /// </summary>
    private static uint Byte(float value) => (uint)(Math.Clamp(value, 0, 1) * 255 + 0.5f);
}
