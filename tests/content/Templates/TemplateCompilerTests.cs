/*
 * Compiles XML templates against a small set of pieces and compares the resulting XML, or the
 * message of the fault, word for word. Most tests go through Compile, which builds a new library
 * from Pieces each time, so they share no templates. The last one runs the folder compiler, since
 * a clash of names only shows among several files.
 */
using Tolvan.Content.Templates;
using Tolvan.Engine;

namespace Tolvan.Content.Tests;

public class TemplateCompilerTests
{
    /// <summary>
    /// The attributes of a piece other than its name are its parameters with their defaults. The
    /// camera piece bears the name of the component it holds; the inner element means the
    /// component, so the piece does not expand without end.
    /// </summary>
    private const string Pieces = """
        <pieces>
          <piece name="panel" size="640 740" look="cream">
            <object size="{size}">
              <object name="{look}" fill="true"/>
              <object name="Content" fill="20"><children/></object>
            </object>
          </piece>
          <piece name="button" text=""><object><label if="{text}" name="{text}"/><object name="End"/></object></piece>
          <piece name="camera" zoom="2"><camera orthographic-size="{zoom}"/></piece>
          <style for="canvas" name="above" sorting-order="9" overrides-sorting="true"/>
        </pieces>
        """;

    public TemplateCompilerTests() => Host.Start(new HostSetup());

    [Fact]
    public void PiecesTakeParametersAttributesAndChildren()
    {
        // Name and scale are no parameters of panel, so they go to its outermost element, after
        // the size that stands there. Inner does not inherit the blue look of the panel around it
        // but falls back to cream, and its empty Content stays.
        var xml = Compile("""
            <panel name="ShopUI" look="blue" scale="2">
              <panel name="Inner" size="10 10"/>
              <camera name="Eye"/>
            </panel>
            """);
        Assert.Equal(
            """<object size="640 740" name="ShopUI" scale="2"><object name="blue" fill="true" /><object name="Content" fill="20">"""
            + """<object size="10 10" name="Inner"><object name="cream" fill="true" /><object name="Content" fill="20" /></object>"""
            + """<camera orthographic-size="2" name="Eye" /></object></object>""", xml);
    }

    /// <summary>
    /// An empty parameter counts as false, so the label goes altogether; the End object shows that
    /// what follows it is kept.
    /// </summary>
    [Theory]
    [InlineData("", "")]
    [InlineData("Play", """<label name="Play" />""")]
    public void WhatAPieceHoldsMayDependOnAParameter(string text, string label) =>
        Assert.Equal(
            $"""<object name="A">{label}<object name="End" /></object>""",
            Compile($"""<button name="A" text="{text}"/>"""));

    [Fact]
    public void AStyleGivesWayToTheElementsOwnValues()
    {
        // The style offers 9 and true. The element's own 3 wins, only the missing value is filled
        // in, and the style attribute itself does not reach the result.
        Assert.Equal("""<canvas name="A" sorting-order="3" overrides-sorting="true" />""",
            Compile("""<canvas name="A" style="above" sorting-order="3"/>"""));
        var fault = Assert.Throws<TemplateException>(() => Compile("""<canvas name="A" style="below"/>"""));
        Assert.Contains("no style below for canvas; there are above", fault.Message);
    }

    /// <summary>
    /// The element stands on the second line of the text, hence the 2. In the last case the bad
    /// value only fails inside the piece, as orthographic-size, yet the place told is the line that
    /// used the piece.
    /// </summary>
    [Theory]
    [InlineData("<panle/>", "no piece or component is called panle; did you mean panel?")]
    [InlineData("""<panel add="canvsa"/>""",
        "no piece or component is called canvsa; did you mean canvas? (in <panel>)")]
    [InlineData("""<panel colour="red"/>""", "<panel> has no colour; it has size, look, and all that <object> has")]
    [InlineData("""<camera zoom="near"/>""", "orthographic-size=\"near\": a number wanted (in <camera>)")]
    public void FaultsAreToldWhereThePieceIsUsed(string element, string message)
    {
        var fault = Assert.Throws<TemplateException>(() => Compile($"<object name=\"ShopUI\">\n{element}</object>"));
        Assert.Equal($"ShopUI.xml:2: {message}", fault.Message);
    }

    [Fact]
    public void ABundleHasNoTwoTemplatesOfOneName()
    {
        using var content = new ContentFixture();
        // The names differ only in case and still clash. The fault falls on b.xml, as a.xml has
        // already taken the name.
        content
            .With("pieces/ui.xml", "<pieces/>")
            .With("ui/shop/a.xml", """<object name="ShopUI"/>""")
            .With("ui/shop/b.xml", """<object name="shopui"/>""");
        var (report, _) = content.Compile(new TemplateFolderCompiler(), "ui/shop");
        Assert.Equal("content/ui/shop/b.xml:1: shopui is here already", Assert.Single(report.Errors));
    }

    /// <summary>
    /// The asset lookup finds nothing, so these templates can't refer to pictures or other assets.
    /// The file name given here is the one that faults begin with.
    /// </summary>
    private static string Compile(string text)
    {
        var library = new PieceLibrary();
        library.Add(TemplateReader.Read(Pieces, "pieces.xml"));
        return new TemplateCompiler(library, (_, _) => null).Compile(TemplateReader.Read(text, "ShopUI.xml")).Xml;
    }
}
