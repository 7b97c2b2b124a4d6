/*
 * Takes pictures of orbs, drifting finds, tips, work bars and the windows that tell about a thing
 * on the map. Most methods clear a lawn with Stage.Lawn and place everything relative to the tile
 * it returns, so the offsets decide what overlaps in the picture. Some windows are opened directly
 * with made-up values, others by the taps a player would make. The waits between the steps let
 * animations reach the moment that is wanted.
 */
using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.Player;
using OrvoGame.UI;
using OrvoGame.UI.World;
using OrvoGame.World;
using OrvoGame.World.Element;
using OrvoGame.World.LootOrb;
using OrvoGame.World.Remind;
using Resource;
using Tolvan.Play;

namespace Tolvan.Shots;

/// <summary>Orbs, what drifts by, and the small windows about things on the map.</summary>
public sealed class FindShots : GameShots
{
    public void LootOrbs()
    {
        var at = Stage.Lawn(Player);
        var orbs = Stage.World.GetLootOrbLayer();
        // One orb without a given quality, then one of each level from 1 to 3, on the four corners
        // around the middle tile.
        orbs.PushOrb(at + new Vector2Int(-1, -1), 1001101, 1);
        orbs.PushOrb(at + new Vector2Int(1, -1), 1600301, 1, 360, LootOrbQuality.Level1);
        orbs.PushOrb(at + new Vector2Int(-1, 1), 1011, 1, 357, LootOrbQuality.Level2);
        orbs.PushOrb(WorldHelper.CreateLootOrbInfo(
            MatrixUtil.TileIndexToWorldPos(at + new Vector2Int(1, 1)), [1900301, 4], 0, LootOrbQuality.Level3, true));
        // Orbs that carry their own LootOrbInfo take a place in the world instead of a tile, hence
        // the conversion.
        var below = MatrixUtil.TileIndexToWorldPos(at + new Vector2Int(-2, 3));
        orbs.PushOrb(new LootOrbInfo(below, [LootOrbItemInfo.Blessing(5)]));
        // The focus goes to the first orb in the list, so this has to follow the pushes.
        orbs.SetFocusOrb(orbs.GetLootOrbList()[0]);
        Player.Wait(1);
        orbs.PlayAllOrbShowSfx();
        Player.Wait(0.3f);
        Snap("resting");
        // Taps the tile of the Level3 orb, the one built from a list of two numbers.
        Player.Tap(TestPlayer.PlaceOf(at + new Vector2Int(1, 1), 1));
    }

    public void Drifters()
    {
        var at = MatrixUtil.TileIndexToWorldPos(Stage.Lawn(Player));
        WorldFactory.CreateFloatingNormal(1001101, 1, at + new Vector2(-2.5f, 0));
        var held = WorldFactory.CreateFloatingNormal(1200201, 1, at);
        held.Highlight(true);
        WorldFactory.CreateFloatingAd(at + new Vector2(2.5f, 0));
        // The reminder for orbs is added before the orb below is pushed, so it is already there
        // when the orb appears.
        Stage.World.RemindSys.Add(new RemindLootOrbItem(
            new RemindRule(0, 99, RemindIndex.ClickLootOrb, 1, 0, ResDefine.SfxGuide.EffGuideArrowU1)));
        Stage.World.GetLootOrbLayer().PushOrb(
            new LootOrbInfo(at + new Vector2(0, -4), [new LootOrbItemInfo(1001101)]));
        Player.Wait(0.5f);
    }

    public void WorldTips()
    {
        var at = Stage.Lawn(Player);
        var above = new Vector3(0, 1, 0);
        // Returns the thing it puts down, because each tip below is bound to the entity it tells
        // about.
        ElementMainEntity Put(int id, int x, int y) => Stage.Put(id, at + new Vector2Int(x, y));
        // The tips open without content; RefreshInfo fills in the numbers that the picture shows.
        Stage.World.TipsSys.OpenTips<WorldHpTipsUI>(Put(3400502, 1, -4), 0, 1)!.RefreshInfo(25, 40);
        Stage.World.TipsSys.OpenTips<WorldDeadTipsUI>(Put(1001101, 2, -2), 0, 1, at)!.RefreshInfo(3, 10);
        Stage.World.TipsSys.OpenTips<WorldSuperDeadTipsUI>(Put(1001101, 0, 0), -0.5f, 1.4f);
        SceneHelper.OpenUI<WorldCountDownUI>(Put(9000000, -2, 1), above * 1.5f, 90)!.RefreshInfo(70);
        ((ElementPileEntity)Put(1900000, -1, 2)).SetRemainValue(380);
        var plant = Put(1001401, 0, 3);
        SceneHelper.OpenUI<WorldWorkArrowUI>(plant, above * 0.3f, plant);
        Player.Wait(0.6f);
    }

    public void WorldTapConfirmUI()
    {
        var at = Stage.Lawn(Player);
        // The setting has to be on before the tap, since the window asked for here belongs to the
        // tap itself.
        PlayerManager.SettingSys.SetTapConfirm(true);
        Stage.Put(1910201, at);
        Player.Wait(4);
        Player.Tap(at);
        Player.Wait(0.6f);
    }

    public void WorkBars()
    {
        var at = Stage.Lawn(Player);
        Stage.Put(1001401, at + new Vector2Int(-1, -1));
        Stage.Put(1700000, at + new Vector2Int(0, 2));
        Stage.Hatch(1011, at + new Vector2Int(0, -1));
        Stage.Hatch(1021, at + new Vector2Int(0, 1));
        // Two hatched creatures stand between the two things, so that there is a worker for each
        // double tap.
        Player.DoubleTap(at + new Vector2Int(0, 2));
        Player.DoubleTap(at + new Vector2Int(-1, -1));
        Player.Wait(2.5f);
    }

    public void WorldStatusUI()
    {
        var at = Stage.Lawn(Player);
        Stage.Put(1001601, at);
        Snap("idle");
        Player.Tap(at);
        Player.Wait(0.4f);
        Snap("element");
        // The sale is not done at once: a message box asks first, and the thing goes only after
        // its Button1.
        Player.Tap("WorldStatusUI/Content/SaleButton");
        Player.Wait(0.6f);
        Snap("question");
        Player.Tap("MessageBoxUI/Dialog/Button/Button1");
        Player.Wait(4);
        Snap("sold");
        Player.Tap("WorldStatusUI/Arrow");
        Player.Wait(0.4f);
    }

    public void ElementDetailUI()
    {
        // Each window is closed and given half a second before the next one opens, so no picture
        // shows two of them. The id is also the name of the picture.
        foreach (var id in new[] { 1001601, 1012, 8 })
        {
            var window = UIManager.OpenUI<ElementDetailUI>(id, 12000);
            Player.Wait(0.5f);
            Snap($"{id}");
            UIManager.CloseUI(window);
            Player.Wait(0.5f);
        }
        UIManager.OpenUI<EntityTipUI>(Vector2.Zero, 1001601);
    }
}
