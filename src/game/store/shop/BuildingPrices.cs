using OrvoGame.Config.Home;
using OrvoGame.Helper;
using OrvoGame.World.Element;

namespace OrvoGame.Player.Shop;

/// <summary>A building costs more for each of its kind that stands; each level counts threefold.</summary>
internal sealed class BuildingPrices(ShopInfo info)
{
    /// <summary>Not a sum: a building on sleeping land reports that it is gone without ever having come.</summary>
    private readonly HashSet<ElementMainEntity> _standing = [];
    private List<NormalShopCfgLine> _lines = [];

    public static bool IsBuilding(ElementKind kind) =>
        kind is ElementKind.BuildHouse or ElementKind.BuildWood or ElementKind.BuildCoin;

    /// <summary>For a world that is still empty, and the buildings that it sells.</summary>
    public void Begin(List<NormalShopCfgLine> lines)
    {
        _standing.Clear();
        _lines = lines.FindAll(static line => IsBuilding(WorldHelper.GetElementKind(line.ItemID)));
        Update();
    }

    public void OnActiveElement(ActiveElementEvent evt)
    {
        if (IsBuilding(evt.Master.Kind) && (evt.IsUnlock ? _standing.Add(evt.Master) : _standing.Remove(evt.Master)))
            Update();
    }

    private void Update()
    {
        foreach (var line in _lines)
        {
            var kind = WorldHelper.GetElementKind(line.ItemID);
            var units = _standing.Sum(building => building.Kind == kind ? (int)Math.Pow(3, building.Level - 1) : 0);
            info.GetNormalItemInfo(line.ID)!.Price = line.Price + units * line.PriceIncrease;
        }
    }
}
