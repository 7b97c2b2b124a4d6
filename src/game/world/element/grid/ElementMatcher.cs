using OrvoFramework.Core.Base;

namespace OrvoGame.World.Element;

/// <summary>Lists elements by what they are or where they lie. Those flying into a merge are left out.</summary>
public sealed class ElementMatcher(ElementLayer layer, ListEx<WorldBaseEntity> entityList)
{
    public List<ElementMainEntity> All(bool getLocked = false) => Where(0, static (_, _) => true, getLocked);

    public List<ElementMainEntity> WithID(int elementId, bool getLocked = false) =>
        Where(elementId, static (element, id) => element.ElementID == id, getLocked);

    /// <summary>All that merge with one of the type.</summary>
    public List<ElementMainEntity> WithTypeID(int typeID, bool getLocked = false) =>
        Where(typeID, static (element, id) => element.TypeID == id, getLocked);

    public List<ElementMainEntity> WithChainID(int chainID, bool getLocked = false) =>
        Where(chainID, static (element, id) => element.ChainID == id, getLocked);

    /// <summary>With all of these bits; what sleeps is never among them.</summary>
    public List<ElementMainEntity> WithState(ElementState state) =>
        Where(state, static (element, bits) => element.IsState(bits), getLocked: false);

    /// <summary>One of those, each as likely as the next.</summary>
    public ElementMainEntity? AnyWithState(ElementState state)
    {
        ElementMainEntity? found = null;
        var count = 0;
        entityList.Flush();
        foreach (var entity in entityList)
            if (entity is ElementMainEntity { IsAlive: true, IsMerging: false, IsUnlocked: true } element
                && element.IsState(state) && Host.Random.Range(0, ++count) == 0)
                found = element;
        return found;
    }

    /// <summary>Each element that covers any of its tiles, once.</summary>
    public List<ElementMainEntity> WithLocation(WorldLocation location, ElementMainEntity? excludeEntity = null)
    {
        var found = new List<ElementMainEntity>();
        foreach (var tile in location)
            if (layer.GetMainElement(tile) is { } element && element != excludeEntity && !found.Contains(element))
                found.Add(element);
        return found;
    }

    public List<ElementMainEntity> WithLocation(WorldLocation location, int excludeTypeId) =>
        WithLocation(location).FindAll(element => element.TypeID != excludeTypeId);

    private List<ElementMainEntity> Where<T>(T wanted, Func<ElementMainEntity, T, bool> test, bool getLocked)
    {
        var found = new List<ElementMainEntity>();
        entityList.Flush();
        foreach (var entity in entityList)
            if (entity is ElementMainEntity { IsAlive: true, IsMerging: false } element
                && (getLocked || element.IsUnlocked) && test(element, wanted))
                found.Add(element);
        return found;
    }
}
