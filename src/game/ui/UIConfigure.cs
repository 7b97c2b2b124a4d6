using OrvoFramework.Game;
using Resource;

namespace OrvoGame.UI;

/// <summary>Every window of the game, and how it is opened.</summary>
public static class UIConfigure
{
    public static readonly Dictionary<Type, UIDescriptor> UIList = new()
    {
        [typeof(LoaderUI)] = Single(ResDefine.Ui.LoaderUI, isPermanent: true),
        [typeof(WorldBgUI)] = Single(ResDefine.UiWorld.WorldBgUI, isPermanent: true),
        [typeof(AdLoadingUI)] = Single(ResDefine.UiAd.AdLoadingUI),
    };

    private static UIDescriptor Single(AssetUri uri, bool isPermanent = false) => new(uri, false, false, isPermanent);
}
