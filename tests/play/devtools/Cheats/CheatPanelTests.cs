/*
 * Drives the developer panel as a player would, by clicks, typed text and hot keys, and checks
 * what it changes in the game. The tests cover the language of the rows, the focus of the
 * keyboard, odd input, the table checks and the rows that restart the game. Panel.Use works one
 * row by its English title, and Logged from the base class catches what a row writes to the log.
 */
using System.Collections;
using GameSDK;
using OrvoGame;
using OrvoGame.Config;
using OrvoGame.Config.Level;
using OrvoGame.Home;
using OrvoGame.Http;
using OrvoGame.Level;
using OrvoGame.Player;

namespace Tolvan.Play.Tests;

public sealed class CheatPanelTests : CheatTest
{
    [Fact]
    public void WithoutChineseLettersAllRowsAreEnglishAndWithThemNoneIsLeftOut()
    {
        // The predicate stands in for the font's answer. One that accepts only ASCII must turn
        // each title to English, so a row without an English title fails here.
        var english = HackerRows.Create(static text => text.All(char.IsAscii));
        Assert.Equal((85, 19), (english.Count, english.OfType<LineHackerEntity>().Count()));
        Assert.All(english, static row => Assert.True(row.Title.All(char.IsAscii), row.Title));
        // One missing letter must be enough to refuse a text, even next to a plain one.
        Assert.False(Host.Gui.HasLetters("a\u9f9f"));
        // The left side lets one letter decide for each title, the right side asks for each
        // title's own text. They differ if the font has that letter but lacks one in some title,
        // which would then be English among Chinese rows.
        Assert.Equal(
            HackerRows.Create(static _ => Host.Gui.HasLetters("龙")).Select(static row => row.Title),
            HackerRows.Create(Host.Gui.HasLetters).Select(static row => row.Title));
    }

    [Fact]
    public void LettersAreHotKeysOnlyWhileNoFieldHasThem()
    {
        Panel.Open();
        // Puts the focus into the field after the label, so the X typed next is text and gives no
        // stars. After the click on X no field has the focus, and the same key gives 100.
        Panel.Click(Panel.Reach("Chain ID"), next: 1);
        Player.Type(Key.X);
        Assert.Equal(0, HomeManager.GetStarCount());
        Panel.Click("X");
        Player.Type(Key.X);
        Assert.Equal(100, HomeManager.GetStarCount());
    }

    [Fact]
    public void ItOpensAgainWhereItWasLeftAndFollowsTheWindow()
    {
        Panel.Use("Chain ID", "12a");
        Panel.Open();
        Assert.NotNull(Host.Gui.Find("12a"));
        Player.Resize(500, 700);
        Player.Step(2);
        // A row that has to be scrolled to is the harder case: its button must still lie inside
        // the new width of 500.
        var ok = Host.Gui.Find(Panel.Reach("Proxy, restart"), next: 2);
        Assert.True(ok is { X: < 500, Y: > 0 }, $"{ok}");
    }

    /// <summary>
    /// Null leaves the fields as they begin, an empty text is no number, -9 is below any valid id
    /// or count, and 2147483647 is the largest int, so adding to it overflows.
    /// </summary>
    [Theory]
    [InlineData("camp", null)]
    [InlineData("camp", "")]
    [InlineData("camp", "-9")]
    [InlineData("camp", "2147483647")]
    [InlineData("level", null)]
    [InlineData("level", "1")]
    [InlineData("challenge", null)]
    [InlineData("map", null)]
    [InlineData("map", "-9")]
    public void NoRowOrKeyFailsAnywhereWhateverIsTyped(string place, string? text)
    {
        if (place == "map")
            Stage.LevelMap(Player, won: 6);
        else if (place != "camp")
            Stage.Level(Player, place == "level" ? 5 : ConfigManager.Level.GetKeyList().First(
                static id => LevelManager.GetLevelCfgByID(id) is ChallengeALevelCfgLine));
        UseEveryRowAndKey(text);
    }

    /// <summary>
    /// The first list has a count that is no number, the second an id without a count. Neither may
    /// add an orb, so the good list after them leaves exactly one more.
    /// </summary>
    [Theory]
    [InlineData("1011,x", "config field parse error : string => int error (1011,x)")]
    [InlineData("1011", "PushOrb Params Invalid")]
    public void ABadListIsLoggedAndThePanelGoesOn(string list, string error)
    {
        var orbs = CampOrbs.Count;
        Player.ExpectError(error);
        Panel.Use("Orb of id,count pairs", list);
        Panel.Use("Orb of id,count pairs", "1011,1");
        Assert.Equal(orbs + 1, CampOrbs.Count);
    }

    [Theory]
    [InlineData("Check the Element table")]
    [InlineData("Check the Fission table")]
    public void TheChecksVisitEveryRowAndFindNothing(string row)
    {
        var ids = row.Contains("Element") ? ConfigManager.Element.GetKeyList() : ConfigManager.Fission.GetKeyList();
        List<string> visited = [];
        // The inner call keeps the plain lines and the outer one the warnings of the same run, so
        // the row is used only once.
        var warnings = Logged(LogKind.Warning, () => visited = Logged(LogKind.Log, () => Panel.Use(row)));
        // The check logs the bare id of each row it visits. Lines that are no number are passed
        // over, and the ids must come in the table's order.
        Assert.Equal(ids.Select(static id => $"{id}"), visited.Where(static line => int.TryParse(line, out _)));
        Assert.Empty(warnings);
    }

    [Fact]
    public void TheChecksNameWhatIsMissing()
    {
        Stage.LevelMap(Player);
        var isChinese = Host.Gui.HasLetters("表");
        var producer = ConfigManager.Fission.GetLineList().Values.First(static row => row.CollectProducer is not null);
        ((IDictionary)ConfigManager.Element.GetLineList()).Remove(producer.CollectProducer!.GetItemList()[0].ID);
        Assert.Contains(
            producer.ID + (isChinese ? " element和npc表中没有对应的行" : " makes what has no row in the element and npc tables"),
            Logged(LogKind.Warning, () => Panel.Use("Check the Fission table")));

        ((IDictionary)ConfigManager.Fission.GetLineList()).Remove(producer.ID);
        Assert.Contains(
            producer.ID + (isChinese ? " Fission表中没有对应的行" : " has no row in the Fission table"),
            Logged(LogKind.Warning, () => Panel.Use("Check the Element table")));
    }

    [Fact]
    public void TheServicesShowTheirIdsAndTakeANewGroup()
    {
        Panel.Open();
        Assert.Contains(GameLuidManager.Luid, Host.Gui.Texts);
        Assert.Contains($"{GameSDKManager.GetABTestID()}", Host.Gui.Texts);
        Panel.Click("X");
        Panel.Use("ABTest", 4711);
        Player.Restart();
        Assert.Equal(4711, GameSDKManager.GetABTestID());
    }

    [Fact]
    public void TheVideoPlaysAndGivesNothing()
    {
        Player.OfferAds();
        var owned = Stage.Owned();
        Panel.Use("Rewarded video");
        Player.WatchAd();
        Assert.Equal(owned, Stage.Owned());
    }

    /// <summary>
    /// Only the deleted save loses the ten stars. A proxy without a scheme, as localhost, is
    /// refused: no restart, and no proxy is set.
    /// </summary>
    [Theory]
    [InlineData("Restart", null, true, 10)]
    [InlineData("Delete the save", null, true, 0)]
    [InlineData("Proxy, restart", "http://127.0.0.1:9", true, 10)]
    [InlineData("Proxy, restart", "localhost", false, 10)]
    public void ARestartBringsANewPanel(string row, string? proxy, bool restarts, int stars)
    {
        Panel.Use("Stars and power +10");
        PlayerManager.SettingSys.SetMusic(false);
        // Kept for comparison: a restart must bring another home info, a refused proxy must leave
        // this one.
        var before = PlayerManager.GetHomeInfo();
        Panel.Use(row, proxy is null ? [] : [proxy]);
        Panel.Open();
        Assert.Equal((restarts, stars), (before != PlayerManager.GetHomeInfo(), HomeManager.GetStarCount()));
        // Music was switched off above, so it is on again only where the save is gone, which is
        // the case with 0 stars.
        Assert.Equal(stars == 0, SettingSystem.IsOn(PlayerPrefsKey.KeyMusic));
        Assert.Equal(restarts ? proxy ?? "" : "", HttpManager.GetProxy());
        // A second X would mean that the panel from before the restart is still drawn.
        Assert.Single(Host.Gui.Texts, "X");
    }
}
