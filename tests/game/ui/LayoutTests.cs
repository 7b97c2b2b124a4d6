/*
 * Makes every template from every bundle in the manifest and gathers what is wrong with it, so one
 * run reports all faults and not just the first. FindTemplates supplies the templates, Try builds
 * each one and inspects its labels, images and lists, and the log adds whatever was written
 * meanwhile. A second test looks only at the dependencies that the manifest names.
 */
using System.Text.RegularExpressions;

namespace OrvoGame.Tests;

public partial class LayoutTests : GameTest
{
    /// <summary>On cards that take presses as a whole, by code.</summary>
    private static readonly string[] _facesOfCards = ["Free", "Cost", "CostButton", "StarContent"];

    /// <summary>
    /// Templates refer to components from both assemblies, so the types are registered before a
    /// test makes any.
    /// </summary>
    public LayoutTests()
    {
        ComponentTypes.Register(typeof(OrvoFramework.OrvoManager).Assembly);
        ComponentTypes.Register(typeof(GameLogic).Assembly);
    }

    [Fact]
    public void EveryTemplateCanBeMadeWithItsTextsAndListsThatScroll()
    {
        LoadTables();
        Lang.SetZone(Lang.LangZone.EnUs);
        Lang.Load();
        using var log = new LogLines();
        var faults = new List<string>();
        foreach (var template in FindTemplates())
        {
            // Cleared for each template, so that a logged line is reported under the name of the
            // template that caused it.
            log.Clear();
            // The faults that Try returns join those logged while it ran, and both get the
            // template's name below.
            log.AddRange(Try(template));
            faults.AddRange(log.Select(fault => $"{template.Name}: {fault}"));
        }

        Assert.Empty(faults);
    }

    [Fact]
    public void NoWindowIsWrittenInTheDevelopersLetters()
    {
        var manifest = ReadManifest();
        Assert.Contains("font", manifest.DependenciesOf("ui/ui"));
        Assert.DoesNotContain("developer", manifest.Bundles.SelectMany(manifest.DependenciesOf));
    }

    /// <summary>
    /// A template that can't be made yields its exception's message as the only fault, so the run
    /// goes on with the next.
    /// </summary>
    private static IEnumerable<string> Try(Template template)
    {
        try
        {
            var item = template.Create();
            // Hidden parts are switched on too, so that the frame stepped next also runs them.
            ShowAll(item);
            Host.Step(1 / 60f);
            var labels = new List<Label>();
            item.GetAll(labels);
            var lists = new List<ScrollView>();
            item.GetAll(lists);
            // The queries are lazy; filling the array runs them while the item still exists,
            // before it is destroyed.
            string[] faults =
            [
                .. labels.Where(label => MissingText().IsMatch(label.Text)).Select(label => $"no text {label.Text}"),
                .. FindMuteFaces(item).Select(static face => $"{face.Object.Name} looks like a button"),
                .. lists.Where(list => !MovesItsContent(list)).Select(list => $"{list.Object.Name} can't scroll"),
            ];
            item.DestroyNow();
            return faults;
        }
        catch (TemplateException fault)
        {
            return [fault.Message];
        }
    }

    private static void ShowAll(SceneObject item)
    {
        // The parent goes first, then its children, down to the leaves.
        item.SetActive(true);
        foreach (var child in item)
            ShowAll(child);
    }

    /// <summary>A label that wears a button's face gets pressed, and does nothing.</summary>
    private static IEnumerable<Image> FindMuteFaces(SceneObject item)
    {
        // An image is mute if its sprite is a button's, its object isn't one of the card faces,
        // and neither it nor a parent takes presses.
        var images = new List<Image>();
        item.GetAll(images);
        return images.Where(image => image.Sprite?.Name.StartsWith("ui-button-", StringComparison.Ordinal) == true
            && !_facesOfCards.Contains(image.Object.Name) && !TakesPresses(image.Object));
    }

    /// <summary>
    /// Climbs to the root, so an icon deep inside a button counts as pressable.
    /// </summary>
    private static bool TakesPresses(SceneObject item) =>
        item.Get<Button>() is not null || item.Get<HitArea>() is not null
        || (item.Parent is { } parent && TakesPresses(parent));

    /// <summary>Unless it is told otherwise, a list takes its first child for the content, also a viewport.</summary>
    private static bool MovesItsContent(ScrollView list) =>
        list.Content?.Object is { } content && content.Get<Mask>() is null
        && !content.Name.Equals("Viewport", StringComparison.OrdinalIgnoreCase);

    private static IEnumerable<Template> FindTemplates()
    {
        // The array loads all bundles before the first template is handed out.
        Bundle[] bundles = [.. ReadManifest().Bundles.Select(Load)];
        return bundles.SelectMany(bundle => bundle.All<Template>());
    }

    private static Manifest ReadManifest() => Load(Manifest.FileName).Find<Manifest>(Manifest.FileName)!;

    private static Bundle Load(string name) => Host.Bundles.Load(Path.Combine(Host.Setup.Folders.Data, name))!;

    /// <summary>
    /// Matches a text that is nothing but a number in angle brackets, such as "&lt;758&gt;";
    /// "&lt;b&gt;" or "Level &lt;3&gt;" passes.
    /// </summary>
    [GeneratedRegex(@"^<\d+>$")]
    private static partial Regex MissingText();
}
