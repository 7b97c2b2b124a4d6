using OrvoFramework.Game;
using OrvoFramework.Helper;

namespace Tolvan.Demo;

/// <summary>Text of all kinds, light between two pictures, and somebody who tells a story.</summary>
public sealed class Words : Window
{
    private const float LettersPerSecond = 40;

    private static readonly string[] Stories =
    [
        "The lanterns of the isles went out, and <color=#7d5dd6>lilac mist</color> came in.",
        "Short again.",
        "Drag <color=#148052>three equal things</color> together and they become something better. Wake the dry land"
            + " with dew, hatch glims who work for you, and build a camp on the hill behind the old bridge.",
    ];

    private readonly Label _story;
    private int _page;

    public Words(DemoGame game)
        : base(game, "Words")
    {
        _story = Get<Label>("Dialog/Story/Text");
        Bind("Dialog/Next", Turn);
        ShowPrize();
        Get<Skeleton>("Dialog/Teller").SortingOrder = Order + 1;
        Tell();
    }

    private void Turn()
    {
        _page = (_page + 1) % Stories.Length;
        Tell();
    }

    /// <summary>The box has its new size at once, before anything is drawn.</summary>
    private void Tell()
    {
        _story.Text = Stories[_page];
        var box = _story.Object.Parent!;
        Host.Layout.Rebuild(box);
        Game.Diary.Note($"story {box.Rect!.Size.Y:0}");
        Tween.StopAll(_story.Object);
        _story.ShownCharacters = 0;
        Tween.On(_story.Object)
            .Value(() => 0, count => _story.ShownCharacters = (int)count, _story.Text.Length, _story.Text.Length / LettersPerSecond, Ease.Linear)
            .Call(() => Game.Diary.Note("told"));
    }

    /// <summary>The light shines behind the picture and before its frame; a tap makes it burst.</summary>
    private void ShowPrize()
    {
        var prize = Root.Find("Dialog/Prize")!;
        SfxManager.PlayParticleSfx(prize, new AssetUri("sfx/common", "eff_common_npcreward"), isLoop: true);
        UIHelper.AddCanvasLayer(prize.Find("Icon"), Order + 10);
        Bind("Dialog/Prize", () => SfxManager.PlayParticleSfx(
            prize, new AssetUri("sfx/common", "eff_common_reward"), finished: () => Game.Diary.Note("burst over")));
    }
}
