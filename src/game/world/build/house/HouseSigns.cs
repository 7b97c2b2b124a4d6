/*
 * Shows from outside who is in a house: an overlay and an effect for sleepers, smoke for resters.
 * BuildHouseItem calls it when guests are inside, when the last of a list leaves and when the
 * house is disposed.
 */
using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.UI;
using OrvoGame.UI.World;
using Resource;

namespace OrvoGame.World.Build.Item;

/// <summary>What tells from outside that somebody is in a house.</summary>
internal sealed class HouseSigns(BuildHouseItem house, SceneObject? picture)
{
    private static readonly Vector3 OverlayPosition = new(0, 1.1f, -1);
    private static readonly Vector2 Roof = new(0.5f, 1.9f);

    private readonly LoopEffect _snores = new(picture, ResDefine.SfxWorld.ElementHouse);
    private readonly LoopEffect _smoke = new(picture, ResDefine.SfxWorld.EffHouseSmoke, Roof);
    private WorldHouseUI? _overlay;

    public void ShowSleep()
    {
        // An overlay already open is kept, so further sleepers don't open a second one.
        _overlay ??= SceneHelper.OpenUI<WorldHouseUI>(house.GetBuild(), OverlayPosition, house);
        _snores.Show(true);
    }

    public void HideSleep()
    {
        UIManager.CloseUI(_overlay);
        // Cleared so that the next sleeper opens a new overlay.
        _overlay = null;
        _snores.Show(false);
    }

    public void ShowRest(bool isShown) => _smoke.Show(isShown);
}
