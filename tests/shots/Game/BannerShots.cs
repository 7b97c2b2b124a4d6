/*
 * Pictures what points a player onward: the goal banner, the films of the goals, the arrows and
 * the hints to tap. The shots start these through events and helpers instead of playing up to
 * them. Timing matters here, since most of what is shown moves, and a Snap catches it where the
 * last wait has left it.
 */
using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoGame;
using OrvoGame.DataHandler.Guide;
using OrvoGame.Guide;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.UI;
using OrvoGame.World.LootOrb;
using Tolvan.Play;

namespace Tolvan.Shots;

public sealed class BannerShots : GameShots
{
    public void GuideHeadUpUI()
    {
        EventManager.Send(new GuideStepStartEvent(61));
        Player.Wait(1.6f);
        Snap("goal");
        HeadUpDataHandler.ForceCompleteMission(39014);
        Player.Wait(0.6f);
    }

    /// <summary>A row for each goal's film, a column for each of its moments.</summary>
    public void GoalFilms()
    {
        const int Moments = 4;
        // The cells need an open window to lie in. This one serves as the paper, with a white
        // sheet under them.
        var paper = UIManager.OpenUI<RayCastMaskUI>()!.UITransform;
        var sheet = new SceneObject("Sheet");
        sheet.SetParent(paper);
        sheet.AddRect().Size = new Vector2(2000);
        sheet.Add<Image>();
        paper.SetSprite("Sheet", new AssetUri("atlas/main", "ui-white"));
        string[] films =
        [
            "merge_leaf", "merge_seed", "merge_flower1", "merge_flower3", "merge_torch", "merge_floweregg",
            "merge_angelegg", "tap_clear", "tap_lifeorb", "tap_flower2", "build_house", "explore", "finish_task",
        ];
        // Each pass adds one fresh copy of all films, then lets 0.62 seconds go by. At the end the
        // first column has played for about 2.48 seconds and the last for 0.62. The first stands
        // rightmost, at 270, and the last at -270, so time runs from left to right. The 13 rows go
        // from 582 down to 582 - 97 * 12 = -582.
        for (var moment = 0; moment < Moments; moment++)
        {
            foreach (var (row, film) in films.Index())
                paper.AddCell(Configure.Guide.GetEffGuideTarget($"eff_guide_{film}")).LocalPosition =
                    new Vector3(270 - 180 * moment, 582 - 97 * row, 0);
            Player.Wait(0.62f);
        }
    }

    public void Arrows()
    {
        HomeManager.PushOrb([1900101, 1], 0, LootOrbQuality.Level1, false);
        Player.Wait(2);
        MissionGuideHelper.JumpToTarget(3, "guide");
        MissionGuideHelper.JumpToTarget(7, "guide");
        var toShop = Point(ArrowHelper.ArrowType.UIShop, "NavigationUI/GoShopGuidePoint");
        var toLevels = Point(ArrowHelper.ArrowType.UILevel, "NavigationUI/GoLevelGuidePoint");
        Snap("camp");
        // Both arrows are taken away before the level map opens, so that the last one is alone
        // there.
        AssetManager.DeleteAsset(toShop);
        AssetManager.DeleteAsset(toLevels);
        Stage.LevelMap(Player, won: 5);
        Point(ArrowHelper.ArrowType.UIStarChest, "StarChestEntranceUI/Content");
    }

    public void TapHints()
    {
        var at = Stage.Lawn(Player);
        // Starts the record of given hints afresh before anything is laid out.
        PlayerManager.GetInfo().ItemOperateGuideData = new();
        HomeManager.AddDragonPower(2);
        Stage.Put(1001301, at + new Vector2Int(1, -2));
        Stage.Put(1900101, at + new Vector2Int(1, 0));
        Stage.Put(1700101, at + new Vector2Int(-2, 2));
        Stage.Hatch(1011, at);
        Player.Wait(1.5f);
    }

    private SceneObject Point(ArrowHelper.ArrowType type, string widget)
    {
        var arrow = ArrowHelper.PlayArrowSpecial(type, Vector3.Zero, Widgets.Get(widget));
        // Gives the arrow half a second to appear, so callers can Snap at once.
        Player.Wait(0.5f);
        return arrow;
    }
}
