/*
 * Holds an amount of one currency in the saved ClickRemain and shows it above the element.
 * SetRemainValue writes both the record and the display, so a change of the amount should go
 * through it to keep them equal.
 */
using OrvoGame.Player.Currency;
using OrvoGame.UI;
using OrvoGame.UI.World;
using OrvoGame.World.Element.Entity;

namespace OrvoGame.World.Element;

/// <summary>What did not fit into the stores, with its amount above it.</summary>
public sealed class ElementPileEntity : ElementMainEntity
{
    private WorldElementPileUI? _pileUi;

    public ElementPileEntity(
        string name, SceneObject trans, ElementLayer layer, ElementInfo info, WorldLocation location,
        CurrencyType curType)
        : base(name, trans, layer, info, location)
    {
        CurType = curType;
        SetRemainValue(info.ClickRemain);
    }

    public CurrencyType CurType { get; }

    public void SetRemainValue(int value)
    {
        Info.ClickRemain = value;
        // The first call, from the constructor, opens the display; later calls reuse it.
        _pileUi ??= SceneHelper.OpenUI<WorldElementPileUI>(this, Vector3.UnitY);
        _pileUi?.RefreshInfo(value);
    }

    public override void Dispose()
    {
        SceneHelper.CloseUI(_pileUi);
        _pileUi = null;
        base.Dispose();
    }
}
