using System.Text.RegularExpressions;

namespace OrvoGame.Tests;

public partial class LayoutTests : GameTest
{
    public LayoutTests()
    {
        ComponentTypes.Register(typeof(OrvoFramework.OrvoManager).Assembly);
        ComponentTypes.Register(typeof(GameLogic).Assembly);
    }

    [Fact]
    public void EveryTemplateOfTheBundlesCanBeMade()
    {
        LoadTables();
        Lang.SetZone(Lang.LangZone.EnUs);
        Lang.Load();
        using var log = new LogLines();
        var faults = new List<string>();
        foreach (var template in FindTemplates())
        {
            log.Clear();
            log.AddRange(Try(template));
            faults.AddRange(log.Select(fault => $"{template.Name}: {fault}"));
        }

        Assert.Empty(faults);
    }

    private static IEnumerable<string> Try(Template template)
    {
        try
        {
            var item = template.Create();
            item.SetActive(true);
            Host.Step(1 / 60f);
            var labels = new List<Label>();
            item.GetAll(labels);
            item.DestroyNow();
            return labels.Where(label => MissingText().IsMatch(label.Text)).Select(label => $"there is no text {label.Text}");
        }
        catch (TemplateException fault)
        {
            return [fault.Message];
        }
    }

    private static IEnumerable<Template> FindTemplates()
    {
        var folder = Host.Setup.Folders.Data;
        var manifest = Host.Bundles.Load(Path.Combine(folder, Manifest.FileName))!.Find<Manifest>(Manifest.FileName)!;
        Bundle[] bundles = [.. manifest.Bundles.Select(name => Host.Bundles.Load(Path.Combine(folder, name))!)];
        return bundles.SelectMany(bundle => bundle.All<Template>());
    }

    [GeneratedRegex(@"^<\d+>$")]
    private static partial Regex MissingText();
}
