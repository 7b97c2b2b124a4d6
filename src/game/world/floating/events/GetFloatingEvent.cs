using OrvoFramework.Core.Event;
using OrvoGame.World.Element;

namespace OrvoGame.World;

/// <summary>Something that floated by was caught and now lies on the map.</summary>
public sealed class GetFloatingEvent(ElementMainEntity entity) : BaseEvent
{
    public ElementMainEntity Entity { get; } = entity;
}
