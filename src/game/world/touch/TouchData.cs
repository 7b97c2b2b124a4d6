using OrvoFramework.Game;

namespace OrvoGame.World;

/// <summary>One event of one finger, and the toucher that the finger went down on.</summary>
public readonly record struct TouchData(TouchEntity Entity, EventSystemData Event)
{
    public int ID => Event.ID;
}
