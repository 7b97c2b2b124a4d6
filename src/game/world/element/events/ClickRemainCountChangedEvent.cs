using OrvoFramework.Core.Event;
using OrvoGame.World.Element;

namespace OrvoGame.World;

public sealed class ClickRemainCountChangedEvent(ElementMainEntity entity) : BaseEvent
{
    public ElementMainEntity Entity { get; } = entity;
}
