using OrvoFramework.Game;
using OrvoGame.Helper;

namespace OrvoGame.UI.World;

/// <summary>Shows the element that breaks an area's seal.</summary>
public sealed class WorldFogMaskGuideUI() : DialogUI(UIDepthMode.Top, 2)
{
    protected override void OnOpen(object?[] paramsList)
    {
        var (fogValue, elementId) = ((int)paramsList[0]!, (int)paramsList[1]!);
        this.SetText("Dialog/Content/Name", WorldHelper.GetElementOrNpcName(elementId));
        this.ShowIcon("Dialog/Content/Icon", elementId);
        Analyzer.DlgFog.ShowFrom(fogValue, $"{elementId}");
        AddClickEventToChild("Dialog/CloseButton", OnBack, Configure.Audio.ClickUri);
    }
}
