/*
 * Tells listeners which book and which member's count just changed.
 */
using OrvoFramework.Core.Event;

namespace OrvoGame.Home;

public sealed class BookStateChangedEvent(int bookID, int id) : BaseEvent
{
    public int BookID { get; } = bookID;

    public int ID { get; } = id;
}
