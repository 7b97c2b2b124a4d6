/*
 * UIBinder is run on a window whose members carry binding attributes, some of which cannot be met.
 * The constructor describes and opens MarkedUI, and the tests then bind nodes, components or
 * events and read the fields, the Heard list and the log.
 */
using OrvoFramework.Game;

namespace OrvoFramework.Tests.Game;

public sealed class UIBinderTests : PointerTest
{
    private readonly MarkedUI _window;

    public UIBinderTests()
    {
        OrvoConfigure.UIDescList[typeof(MarkedUI)] = new(new AssetUri("ui/shop", "ShopUI"), false, false);
        AssetManager.Startup();
        UIManager.Startup();
        _window = UIManager.OpenUI<MarkedUI>()!;
    }

    [Fact]
    public void FieldsGetTheirWidgetsAndWhatLacksIsNamed()
    {
        using var log = new LogLines();
        UIBinder.BindNode(_window);
        UIBinder.BindComponent(_window);
        Assert.Equal("Title", _window.Title?.Name);
        Assert.Equal("CloseButton", _window.CloseButton?.Object.Name);
        // Exactly two complaints are allowed: no node is called Nowhere, and Title exists but has
        // no Button.
        Assert.Collection(
            log, line => Assert.EndsWith("can't bind node : Nowhere", line),
            line => Assert.EndsWith("can't bind component : Title", line));
    }

    [Fact]
    public void MethodsHearTheirEventsAndAnUnfitOneSpoilsNoOther()
    {
        using var log = new LogLines();
        UIBinder.BindEvent(_window);
        Tap(370, 650);
        // The down handler runs with the press, but a click on a button is passed on a moment
        // later, hence the wait.
        Step(0.2f);
        Assert.Equal(["down at 370", "click"], _window.Heard);
        Assert.EndsWith("can't bind component : Title", log[^1]);
    }

    private sealed class MarkedUI() : BaseUI(UIDepthMode.Normal, 0)
    {
        [OrvoUINode("Nowhere")] public SceneObject? Lost = null;
        [OrvoUINode("Title")] public SceneObject? Title = null;
        [OrvoUIComponent("Title")] public Button? NoButton = null;
        [OrvoUIComponent("CloseButton")] public Button? CloseButton = null;

        public List<string> Heard { get; } = [];

        /// <summary>
        /// An int parameter fits no event, so this binding must be logged and skipped without
        /// stopping the two on CloseButton.
        /// </summary>
        [OrvoUIEvent("Title")]
        private void OnUnfit(int number) => Heard.Add($"unfit {number}");

        [OrvoUIEvent("CloseButton")]
        private void OnClick() => Heard.Add("click");

        [OrvoUIEvent("CloseButton", EventSystemType.Down)]
        private void OnDown(EventSystemData data) => Heard.Add($"down at {data.Location.X}");
    }
}
