using OrvoFramework.Core.Event;
using OrvoFramework.Extend;
using OrvoFramework.Game;
using OrvoGame.World.Element;

namespace OrvoGame.World.Build.Item;

/// <summary>The work of one building, from when it stands on living land until it leaves the map.</summary>
public abstract class BuildBaseItem(ElementBuildEntity build) : BaseEntity("BuildItem")
{
    protected readonly Subscriptions _events = new();

    /// <summary>The number that the table gives the building: seconds, room or an id, by its kind.</summary>
    protected int Param { get; } = build.Cfg.Params.ToInt();

    /// <summary>Its middle is that of the tiles that the building covers.</summary>
    protected SceneObject? Picture => build.FindChild("base/renderer");

    public ElementBuildEntity GetBuild() => build;

    /// <summary>The building has come to stand on this tile.</summary>
    public virtual void SetPosition(Vector2Int position)
    {
    }

    public virtual void OnPushBuild(bool isNew)
    {
    }

    /// <summary>It is taken off the map or merged; not called when the whole world goes.</summary>
    public virtual void OnPopBuild()
    {
    }

    public virtual void OnOffline(long seconds)
    {
    }

    public override void Tick(float deltaTime)
    {
    }

    public override void Dispose()
    {
        _events.Dispose();
        base.Dispose();
    }
}
