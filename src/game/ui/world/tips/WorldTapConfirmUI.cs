using OrvoFramework.Game;
using OrvoGame.World;

namespace OrvoGame.UI.World;

/// <summary>
/// Asks before something valuable is used, until the next press on the map or the end of the thing. Opened with what
/// to do and the element's id.
/// </summary>
public sealed class WorldTapConfirmUI : SceneUI
{
    protected override void OnOpen(object?[] paramsList)
    {
        var action = (Action)paramsList[0]!;
        var elementID = (int)paramsList[1]!;
        this.AddButton("Root", Confirm);
        Analyzer.TapConfirm.Show(elementID);
        TouchSystem.Instance.GlobalPointerDown += OnMapPressed;

        void Confirm()
        {
            action();
            Analyzer.TapConfirm.ClickClaim(elementID);
        }
    }

    protected override void OnClose() => TouchSystem.Instance.GlobalPointerDown -= OnMapPressed;

    private void OnMapPressed(EventSystemData data) => SceneHelper.CloseUI(this);
}
