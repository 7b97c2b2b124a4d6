namespace OrvoFramework.Game;

public class EventSystemData
{
    public EventSystemData(PointerEvent eventData)
        : this(eventData.Id, eventData.Pressed, eventData.Position, eventData.Delta) => EventData = eventData;

    public EventSystemData(int id, SceneObject? sender, Vector2 location, Vector2 delta)
    {
        ID = id;
        Sender = sender;
        Location = location;
        Delta = delta;
    }

    /// <summary>The finger.</summary>
    public int ID { get; }

    public bool IsMouse => ID == 0;

    /// <summary>What received the press of this gesture.</summary>
    public SceneObject? Sender { get; }

    /// <summary>In screen pixels.</summary>
    public Vector2 Location { get; }

    /// <summary>Since the previous event, in screen pixels.</summary>
    public Vector2 Delta { get; }

    public PointerEvent? EventData { get; }
}
