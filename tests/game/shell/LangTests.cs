/*
 * Checks text lookup by id, zone and template arguments against the real tables.
 */
using OrvoGame.Config;

namespace OrvoGame.Tests;

public class LangTests : GameTest
{
    [Fact]
    public void TextsAreFoundFilledAndNamedByTemplates()
    {
        LoadTables();
        Lang.SetZone(Lang.LangZone.ZhCn);
        // An id that yields no text is shown in angle brackets, and so is the unknown id -1 below,
        // even when arguments are given.
        Assert.Equal("<29>", Lang.Get(29));

        Lang.SetZone(Lang.LangZone.EnUs);

        Assert.Equal(ConfigManager.Lang[29]!.En, Lang.Get(29));
        Assert.Equal(Lang.Get(29), Host.Texts(29));
        Assert.Equal(Lang.Get(678).Replace("{0}", "7"), Lang.Get(678, 7));
        Assert.Equal("<-1>", Lang.Get(-1, 7));
        Assert.DoesNotContain(ConfigManager.Lang.GetLineList().Values, static line => line.En.Contains("\\n"));
    }
}
