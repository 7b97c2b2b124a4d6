/*
 * Builds the tab of one kind with its icon and click handler, and on Refresh repaints only what
 * can change: the chosen look and the number of members in state New. The kind is fixed for the
 * tab's life, so the handler can pass its id straight on.
 */
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Config;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Home.Chain;
using Resource;

namespace OrvoGame.UI.Home.Chain;

/// <summary>A tab of the almanac; its dot counts the new finds of its kind.</summary>
internal sealed class ChainKindItem
{
    private readonly SceneObject _tab;
    private readonly int _kindId;

    public ChainKindItem(SceneObject parent, int kindId, Action<int> onClick)
    {
        _kindId = kindId;
        _tab = parent.AddCell(ResDefine.UiHomeChain.ChainKindItem, $"ChainKindItem{kindId}");
        _tab.SetSprite("IconImage", WorldHelper.FormatChainIconUri(ConfigManager.ChainKind[kindId]!.Icon));
        UIHelper.AddClickEvent(_tab, () => onClick(kindId), Configure.Audio.ClickUri, EventSystemType.ClickTap);
    }

    public void Refresh(int chosenKindId)
    {
        _tab.SetTabLook(_kindId == chosenKindId);
        _tab.SetRedDot(HomeManager.ChainSys.GetKindCountWithState(_kindId, ChainUnlockState.New));
    }
}
