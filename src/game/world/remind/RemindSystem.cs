/*
 * Holds the reminders and ticks them while enabled. An item that reports IsEnd after its tick is
 * disposed, which also ends its event subscriptions, and leaves the list; one whose stored count
 * was already full goes on its first tick.
 */
namespace OrvoGame.World.Remind;

/// <summary>Points arrows at what a new player should notice.</summary>
public sealed class RemindSystem(GameWorld world) : WorldBaseSystem(world)
{
    private readonly List<RemindBaseItem> _itemList = [];

    /// <summary>
    /// While off, arrows neither follow nor end, and RemindBaseItem starts no new ones.
    /// </summary>
    public bool Enabled { get; set; } = true;

    public void Add(RemindBaseItem item) => _itemList.Add(item);

    /// <summary>All reminders retire for good.</summary>
    public void SetEnd() => _itemList.ForEach(static item => item.SetEnd());

    public override void Tick(float deltaTime)
    {
        if (!Enabled)
            return;
        for (var i = _itemList.Count - 1; i >= 0; i--)
        {
            var item = _itemList[i];
            item.Tick(deltaTime);
            if (!item.IsEnd)
                continue;
            item.Dispose();
            _itemList.RemoveAt(i);
        }
    }

    public override void Dispose()
    {
        _itemList.ForEach(static item => item.Dispose());
        _itemList.Clear();
    }
}
