using OrvoFramework.Game;

namespace OrvoGame.UI;

/// <summary>The save on the server comes from a newer version of the game.</summary>
public sealed class NeedUpgradeUI() : DialogUI(UIDepthMode.Top, 5)
{
    protected override bool IsQuestion => true;

    protected override void OnOpen(object?[] paramsList)
    {
        var hasPage = Links.IsPage(Configure.ID.AppUrl);
        this.AddButton("Dialog/Button", hasPage ? static () => Links.Open(Configure.ID.AppUrl) : OnBack);
        if (hasPage)
            return;
        this.SetText("Dialog/Desc/Text", Lang.Get(TextId.CloudNeedsUpgrade));
        this.SetText("Dialog/Button/TitleText", Lang.Get(TextId.OK));
    }
}
