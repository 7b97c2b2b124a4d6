/*
 * Opens three sheets over the map through the game's own UI manager. Main starts the OrvoManager
 * with itself as the logic, ticks it on each frame and shuts it down when destroyed. Its Startup
 * opens the sheets from bottom to top, and each SheetUI takes its title and place from the
 * parameters of OpenUI.
 */
using OrvoFramework;
using OrvoFramework.Game;
using OrvoFramework.Interface;
using Resource;

namespace Tolvan.Shots;

/// <summary>Three windows over the map. The light is part of the middle one, so the top one covers it.</summary>
public sealed class StackShot : Shot
{
    public override int Frames => 40;

    public override void Build()
    {
        new MapShot().Build();
        new SceneObject("Main").Add<Main>();
    }

    private sealed class Main : Component, IFrameHook, ILogic
    {
        public bool Startup()
        {
            // SheetUI is registered with the layout of the level dialog before the first OpenUI
            // asks for it.
            OrvoConfigure.UIDescList.Add(typeof(SheetUI), new UIDescriptor(ResDefine.UiLevel.LevelDetailUI, true, false));
            UIManager.OpenUI<SheetUI>("Meadow", new Vector2(-60, 190));
            var middle = UIManager.OpenUI<SheetUI>("Brook", new Vector2(20, 30))!;
            UIManager.OpenUI<SheetUI>("Harbour", new Vector2(80, -210));
            SfxManager.PlayParticleSfx(
                middle.FindChild("Dialog"), ResDefine.SfxCommon.EffCommonNpcreward, true,
                new Vector2(-260, -150));
            return true;
        }

        public void Shutdown()
        {
        }

        public void Tick(float deltaTime)
        {
        }

        public void OnFrame() => OrvoManager.Tick(Host.Clock.Delta);

        protected override void OnCreate() => OrvoManager.Startup(this, this);

        protected override void OnDestroy() => OrvoManager.Shutdown();
    }

    private sealed class SheetUI() : BaseUI(UIDepthMode.Normal, 0)
    {
        protected override void OnOpen(object?[] paramsList)
        {
            // The parameters come in the order of the OpenUI call, title first and then place;
            // another order or type fails in the casts.
            GetComponent<Label>("Dialog/Name/Text")!.Text = (string)paramsList[0]!;
            // Only the lowest window keeps its dim, or three of them would add up and darken the
            // windows below.
            SetActive("Dim", UITransform.SiblingIndex == 0);
            SetActive("Shine", false);
            var dialog = FindChild("Dialog")!;
            dialog.LocalScale = new Vector3(0.8f);
            dialog.Rect!.AnchoredPosition = (Vector2)paramsList[1]!;
        }
    }
}
