/*
 * Checks the quads an Image draws for sliced margins, partial filling and repetition. MakeImage
 * puts a sprite on a box of a given size, and Lines reduces the quads to their sorted edges along
 * one axis, so a layout can be compared as a few numbers. Positions count from the middle of the
 * box.
 */
using System.Numerics;

namespace Tolvan.Engine.Tests;

public class ImageTests : UiTest
{
    [Fact]
    public void MarginsKeepTheirSizeAndShrinkWhereTheyHaveNoRoom()
    {
        var image = MakeImage(MakeSprite(100, 60, new Slices(20, 10, 20, 10)), 300, 200);
        Assert.Equal([-150, -130, 130, 150], Lines(image, 0));
        Assert.Equal([-100, -90, 90, 100], Lines(image, 1));

        image.Rect.SizeDelta = new Vector2(300, 10);
        // Margins of 10 + 10 do not fit a height of 10: they come down to 2.5 each, and the side
        // margins shrink by the same factor, from 20 to 5.
        Assert.Equal([-150, -145, 145, 150], Lines(image, 0));
        Assert.Equal([-5, -2.5f, 2.5f, 5], Lines(image, 1));
    }

    [Fact]
    public void APictureWithSideMarginsOnlyGrowsWithItsHeight()
    {
        var image = MakeImage(MakeSprite(100, 50, new Slices(20, 0, 20, 0)), 300, 100);
        // At twice the sprite's height the margins are twice as wide: 20 becomes 40, from -150 to
        // -110.
        Assert.Equal([-150, -110, 110, 150], Lines(image, 0));
        Assert.Equal([-50, 50], Lines(image, 1));
    }

    /// <summary>
    /// Filling.None ignores the amount, 7 counts as 1 and NaN as 0.
    /// </summary>
    [Theory]
    [InlineData(Filling.None, 0.3f, 1)]
    [InlineData(Filling.Horizontal, 0.3f, 0.3f)]
    [InlineData(Filling.Vertical, 0.75f, 0.75f)]
    [InlineData(Filling.Round, 0, 0)]
    [InlineData(Filling.Round, 0.125f, 0.125f)]
    [InlineData(Filling.Round, 0.625f, 0.625f)]
    [InlineData(Filling.Round, 7, 1)]
    [InlineData(Filling.Horizontal, float.NaN, 0)]
    public void AFilledImageShowsItsShare(Filling filling, float amount, float share)
    {
        var image = MakeImage(MakeSprite(50, 50, new Slices(10, 10, 10, 10)), 100, 100);
        image.Filling = filling;
        image.FillAmount = amount;
        var area = 0f;
        foreach (var quad in Look(image).Quads)
        {
            // The quad is split along A to C and weighted with its alpha, so a transparent one
            // adds nothing.
            area += quad.Color.A * (Area(quad.A, quad.B, quad.C) + Area(quad.A, quad.C, quad.D));
            Assert.All([quad.A, quad.B, quad.C, quad.D], corner => Assert.InRange(corner.Uv.X, 0, 1));
        }

        Assert.Equal(share * 10000, area, 1f);
    }

    [Fact]
    public void ARepeatedPictureKeepsItsSizeAndIsCutAtTheEdges()
    {
        var image = MakeImage(MakeSprite(50, 50), 120, 50);
        image.Repeats = true;
        // Whole copies meet in the middle, and the outer ones are cut to a width of 10.
        Assert.Equal([-60, -50, 0, 50, 60], Lines(image, 0));
        Assert.Equal([-25, 0, 25], Lines(image, 1));
        var first = Look(image).Quads[0];
        // The first quad shows the last 10 of 50 units across and the last 25 of 50 upwards, hence
        // 0.8 and 0.5.
        Assert.Equal((0.8f, 0.5f), (first.A.Uv.X, first.A.Uv.Y));
    }

    [Fact]
    public void ARoundFillingStartsAtTheTopAndRunsClockwise()
    {
        var image = MakeImage(MakeSprite(50, 50), 100, 100);
        image.Filling = Filling.Round;
        image.FillAmount = 0.25f;
        Near(new Vector2(50), Look(image).Bounds.Max);
        Assert.Equal(0, Look(image).Bounds.Min.X, 0.01f);
        Assert.InRange(Look(image).Bounds.Min.Y, -1, 0);
    }

    private static float Area(Corner a, Corner b, Corner c)
    {
        var (ab, ac) = (b.Position - a.Position, c.Position - a.Position);
        // Half the cross product; the absolute value makes the turning direction of the corners
        // irrelevant.
        return MathF.Abs(ab.X * ac.Y - ab.Y * ac.X) / 2;
    }

    private static float[] Lines(Image image, int axis)
    {
        var lines = new SortedSet<float>();
        // The opposite corners A and C give both edges of an upright quad; rounding lets edges
        // shared by neighbours fall together in the set.
        foreach (var quad in Look(image).Quads)
            lines.UnionWith([MathF.Round(quad.A.Position[axis], 2), MathF.Round(quad.C.Position[axis], 2)]);
        return [.. lines];
    }

    private Image MakeImage(Sprite sprite, float width, float height)
    {
        var image = Box("Image", width, height).Add<Image>();
        image.Sprite = sprite;
        return image;
    }
}
