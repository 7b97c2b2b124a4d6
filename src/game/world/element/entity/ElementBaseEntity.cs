using OrvoGame.Config;
using OrvoGame.Config.World;

namespace OrvoGame.World.Element;

/// <summary>What fills a cell of the element grid.</summary>
public abstract class ElementBaseEntity(string name, SceneObject? trans, WorldLocation location, int elementID)
    : WorldBaseEntity(name, trans)
{
    private ElementState _state;

    /// <summary>Where it belongs, also while it is carried or flies.</summary>
    public WorldLocation Location { get; set; } = location;

    public int ElementID { get; } = elementID;

    public ElementCfgLine Cfg { get; } = ConfigManager.Element[elementID]!;

    public ElementKind Kind => Cfg.Kind;

    /// <summary>Elements of one type merge with each other.</summary>
    public int TypeID => Cfg.TypeID;

    public int ChainID => Cfg.ChainID;

    public bool IsState(ElementState bits) => (_state & bits) == bits;

    public void AttachState(ElementState bits) => _state |= bits;

    public void DetachState(ElementState bits) => _state &= ~bits;

    public void SetState(ElementState bits) => _state = bits;

    public Vector2Int GetInternalOffsetLocation(Vector2Int tile) => tile - Location.Position;

    /// <summary>It has become active.</summary>
    public virtual void OnPushLayer(bool isNew, bool fromMerge)
    {
    }

    public virtual void OnPopLayer()
    {
    }

    public virtual void OnMergePopLayer()
    {
    }
}
