/*
 * Drives the typewriter by hand with chosen frame times and reads how many characters its label
 * shows. One test follows the start and the end, the other compares frame rates. Tables and
 * language are loaded first, as the text is given by number.
 */
using UI.Extension;

namespace OrvoGame.Tests;

public class TypeWriterEffectTests : GameTest
{
    [Fact]
    public void TypesTwoLettersAFrameAfterAMomentAndEnds()
    {
        LoadTables();
        Lang.SetZone(Lang.LangZone.EnUs);
        Lang.Load();
        var label = new SceneObject("Text").Add<Label>();
        var writer = label.Object.Add<TypeWriterEffect>();
        writer.SetText(758);
        writer.OnTick(0.25f);
        Assert.Equal(0, label.ShownCharacters);
        writer.OnTick(0.25f);
        Assert.Equal(2, label.ShownCharacters);
        for (var i = 0; i < 100; i++)
            writer.OnTick(0.02f);
        // Two seconds are enough for the whole text. The count may end one past it, as letters
        // come in pairs.
        Assert.InRange(label.ShownCharacters - label.Text.Length, 0, 1);
    }

    [Theory]
    [InlineData(20)]
    [InlineData(60)]
    [InlineData(90)]
    [InlineData(119)]
    public void TypesAsFastOnAnyDisplay(int framesPerSecond)
    {
        LoadTables();
        Lang.SetZone(Lang.LangZone.EnUs);
        Lang.Load();
        var label = new SceneObject("Text").Add<Label>();
        var writer = label.Object.Add<TypeWriterEffect>();
        writer.SetText(758);
        // About half a second at each rate; 119 / 2 is cut to 59 frames, still 0.496 s.
        for (var i = 0; i < framesPerSecond / 2; i++)
            writer.Advance(1f / framesPerSecond);
        Assert.InRange(label.ShownCharacters, 20, 26);
    }
}
