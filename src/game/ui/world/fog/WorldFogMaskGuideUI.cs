using OrvoFramework.Game;
using OrvoGame.Helper;

namespace OrvoGame.UI.World;

/// <summary>Shows the element that breaks an area's seal, and whether the land under that is awake.</summary>
public sealed class WorldFogMaskGuideUI() : DialogUI(UIDepthMode.Top, 2)
{
    protected override void OnOpen(object?[] paramsList)
    {
        var (fogValue, elementId, isAwake) = ((int)paramsList[0]!, (int)paramsList[1]!, (bool)paramsList[2]!);
        if (!isAwake)
            this.SetText("Dialog/Des", Lang.Get(TextId.WakeLandFirst));
        this.SetText("Dialog/Content/Name", WorldHelper.GetElementOrNpcName(elementId));
        this.ShowIcon("Dialog/Content/Icon", elementId);
        Analyzer.DlgFog.ShowFrom(fogValue, $"{elementId}");
        AddClickEventToChild("Dialog/CloseButton", OnBack, Configure.Audio.ClickUri);
    }
}
