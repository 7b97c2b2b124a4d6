using OrvoFramework;
using OrvoFramework.Core.BezierCurve;
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame;
using OrvoGame.Helper;

namespace Tolvan.Demo;

/// <summary>Counters and buttons over the map. Between them the map takes the presses.</summary>
public sealed class Hud
{
    private const int Order = 5000;
    private const int OrderOfFlying = 20000;
    private const float FlightTime = 0.9f;

    private readonly DemoGame _game;
    private readonly SceneObject _root;
    private readonly SceneObject _icon;
    private readonly SceneObject _sky;

    public Hud(DemoGame game)
    {
        _game = game;
        _root = game.Layouts.Create("Hud", Host.Scene.FindActive(OrvoConfigure.CanvasNormalName)!);
        _icon = _root.Find("Coins/Icon")!;
        _sky = game.Layouts.Create("Sky", Host.Scene.FindActive(OrvoConfigure.CanvasTopName)!);
        UIHelper.AddCanvasLayer(_root, Order);
        UIHelper.AddCanvasLayer(_sky, OrderOfFlying);
        Bind("Market", () => _ = new Market(game));
        Bind("Words", () => _ = new Words(game));
        Bind("Guide", () => Guide.Begin(game));
        Bind("Music", game.Radio.PlayNext);
    }

    public int Coins { get; private set; }

    public SceneObject Find(string name) => _root.Find(name)!;

    /// <summary>Coins fly from a place on the map to their counter, wherever the view goes meanwhile.</summary>
    public void Earn(Vector3 from, int count)
    {
        var begin = UIHelper.WorldPosToCanvasPos(_sky, from);
        for (var i = 0; i < count; i++)
        {
            var end = UIHelper.WorldPosToCanvasPos(_sky, _icon.Position);
            var bend = Vector2.Lerp(begin, end, 0.3f) + new Vector2(60 * i - 30 * count, -160 - 20 * i);
            var coin = _game.Layouts.Create("Coin", _sky);
            MiscHelper.PlayFlyItem(
                coin, BezierCurveFactory.CreateBezierCurve(begin, bend, end, BezierCurveModulateMode.In),
                FlightTime + 0.08f * i, Take);
        }
    }

    private void Take()
    {
        Coins++;
        _root.Find("Coins/Text")!.Get<Label>()!.Text = $"{Coins}";
        MiscHelper.PlayButtonClickActor(_icon);
        AudioManager.PlaySound(Configure.Audio.ResIncSmallUri[1]);
    }

    private void Bind(string button, Action clicked) =>
        UIHelper.AddClickEventToChild(_root, button, clicked, Configure.Audio.ClickUri, EventSystemType.ClickAnim);
}
