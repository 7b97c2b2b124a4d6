/*
 * Paints the icon once for each entry and packs the PNG pictures into an ICO and an ICNS file.
 * Save checks the drawings first, then hands the pictures to one packer per format. The two differ
 * in byte order: ICO numbers are little-endian, as BinaryWriter writes them, and ICNS lengths
 * big-endian.
 */
using System.Buffers.Binary;
using System.Text;

namespace Tolvan.Content.Icons;

/// <summary>Packs the program's icon into the files that Windows and macOS want.</summary>
public static class IconCommands
{
    private static readonly int[] WindowsSizes = [16, 20, 24, 32, 40, 48, 64, 96, 128, 256];

    /// <summary>Those that macOS shows right when they come from a program: it makes the smallest itself.</summary>
    private static readonly (string Type, int Size)[] MacSizes =
    [
        ("ic11", 32), ("ic12", 64), ("ic07", 128), ("ic13", 256), ("ic08", 256), ("ic14", 512), ("ic09", 512),
        ("ic10", 1024),
    ];

    /// <summary>Icons in a dock keep this much free around them.</summary>
    private const float MacMargin = 100 / 1024f;

    public static int Save(string contentFolder, string targetFolder)
    {
        // The painter reads its drawings when it is made, so errors must be looked at before
        // Paint, which counts on having them.
        var report = new Report();
        var painter = new IconPainter(contentFolder, report);
        foreach (var error in report.Errors)
            Console.WriteLine(error);
        if (report.HasErrors)
            return 1;
        Directory.CreateDirectory(targetFolder);
        File.WriteAllBytes(
            Path.Combine(targetFolder, "tolvan.ico"),
            PackForWindows([.. WindowsSizes.Select(size => (size, painter.Paint(size)))]));
        // At 1024 pixels the margin takes 100 on each side and leaves 824 for the drawing.
        File.WriteAllBytes(
            Path.Combine(targetFolder, "tolvan.icns"),
            PackForMac([.. MacSizes.Select(item => (item.Type, painter.Paint(item.Size, MacMargin)))]));
        return 0;
    }

    private static byte[] PackForWindows((int Size, byte[] Png)[] pictures)
    {
        using var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write([0, 0, 1, 0]);
        writer.Write((short)pictures.Length);
        // The pictures follow a header of 6 bytes and 16 bytes per entry, so with ten sizes the
        // first starts at 166.
        var start = 6 + 16 * pictures.Length;
        foreach (var (size, png) in pictures)
        {
            writer.Write([(byte)size, (byte)size, 0, 0, 1, 0, 32, 0]); // 256 is written as 0
            writer.Write(png.Length);
            writer.Write(start);
            start += png.Length;
        }

        // Same order as the entries above, since their offsets were added up that way.
        foreach (var (_, png) in pictures)
            writer.Write(png);
        return file.ToArray();
    }

    private static byte[] PackForMac((string Type, byte[] Png)[] pictures)
    {
        var parts = pictures.SelectMany(static picture => Part(picture.Type, picture.Png)).ToArray();
        return Part("icns", parts);
    }

    /// <summary>
    /// The type must have four letters, for the length follows at byte 4. That length counts the 8
    /// bytes of the head, too.
    /// </summary>
    private static byte[] Part(string type, byte[] content)
    {
        var part = new byte[8 + content.Length];
        Encoding.ASCII.GetBytes(type, part);
        BinaryPrimitives.WriteInt32BigEndian(part.AsSpan(4), part.Length);
        content.CopyTo(part, 8);
        return part;
    }
}
