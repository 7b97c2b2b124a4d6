/*
 * Shows the tutorial's talk windows, masks, hands and arrows by calling their helpers directly,
 * without playing up to them. Each wait lets an animation reach the moment worth seeing. Where
 * several variants follow one another in a window, the earlier ones are closed and the last is
 * left open for the closing picture.
 */
using OrvoFramework.Game;
using OrvoGame.Guide;
using OrvoGame.Helper;
using OrvoGame.UI;
using OrvoGame.UI.Guide;
using Resource;
using Tolvan.Play;

namespace Tolvan.Shots;

/// <summary>What the tutorial talks and points with.</summary>
public sealed class PointerShots : GameShots
{
    public void TalkUI()
    {
        foreach (var id in new[] { 10102, 11102, 24101, 26101 })
        {
            MiscHelper.DisplayTalk(id);
            Player.Wait(1.5f);
            Snap($"{id}");
            // Each talk is closed before the next opens; 1103, after the loop, stays open.
            UIManager.CloseUI<TalkUI>();
        }
        MiscHelper.DisplayTalk(1103);
        Player.Wait(1.5f);
    }

    public void GuideMaskUI()
    {
        GuideManager.ShowMask("NavLevel", GuideArrowDirection.Down, 103, false, GuideMaskShape.Circle);
        Player.Wait(1.6f);
        Snap("button");
        GuideManager.HideMask();
        GuideManager.ShowMask(default, new(300, 120), GuideArrowDirection.Up, 243, false, GuideMaskShape.Ellipse);
        Player.Wait(1.6f);
        Snap("ellipse");
        GuideManager.HideMask();
        GuideManager.ShowMask(default, new(300, 120), GuideArrowDirection.Up, 243, false, GuideMaskShape.Rectangle);
        Player.Wait(1.6f);
    }

    public void ExplainingSteps()
    {
        new ClickLockedFogStep().Start();
        Player.Wait(2);
        Snap("area");
        // The tap goes to the middle of the pointer, which must be on screen by now; the wait
        // above gives it time to come.
        Player.Tap(Hands.PlaceOf(Sight.Pointer!.Center));
        Player.Wait(0.5f);
        new ClickWorldFogDragonInfo(34).Start();
        Player.Wait(1.6f);
    }

    public void GuideHands()
    {
        var at = Stage.Lawn(Player);
        // Places a thing at an offset from the lawn's spot and returns its transform, which the
        // effects and scene windows below attach to.
        SceneObject Put(int id, int x, int y) => Stage.Put(id, at + new Vector2Int(x, y)).GetTransform();
        Put(8001101, 1, -3);
        Put(8001101, 2, -3);
        SfxManager.PlayParticleSfx(Put(8001101, 0, -4), ResDefine.SfxGuide.EffGuideArrowU3, isLoop: true);
        SceneHelper.OpenUI<GuideHandSceneUI>(Put(1001301, -1, -1), new(0, 0.3f, 0), HandMotionType.DoubleClickElement);
        SceneHelper.OpenUI<GuideTapUI>(Put(7900001, 1, 0), Vector3.Zero, 1);
        SceneHelper.OpenUI<GuideTapUI>(Put(1001401, -2, 2), Vector3.Zero, 2);
        SceneHelper.OpenUI<GuideElementTipUI>(Put(9900989, -1, 3), Vector3.Zero, 9900989);
        GuideManager.ShowHand("NavLevel", Vector2.Zero, true);
        Player.Wait(0.3f);
        UIManager.OpenUI<GuideHandUI>()!.ShowDrag(Put(8001101, 0, 0), MatrixUtil.TileToWorldVector(new(0, -2)));
        // The drag is seen twice: 0.35 seconds after it starts, and 0.8 seconds after it in the
        // closing picture.
        Player.Wait(0.35f);
        Snap("down");
        Player.Wait(0.45f);
    }

    public void GuideNewNpcShowUI()
    {
        UIManager.OpenUI<GuideNewNpcShowUI>();
        // The waits add up from the opening: 0.95 seconds for the egg, 1.55 for the burst, 3.85
        // for the closing picture. Changing one shifts all that follow.
        Player.Wait(0.95f);
        Snap("egg");
        Player.Wait(0.6f);
        Snap("burst");
        Player.Wait(2.3f);
    }
}
