using OrvoGame.World.Npc;

namespace OrvoGame.World.Build.Item;

/// <summary>Workers inside a house, first come first; their saved ids are kept in step.</summary>
internal sealed class HouseGuests(List<int> savedIds)
{
    public const float EnterTime = 0.1f;

    private readonly List<(BaseNpc Npc, Tween? Entering)> _guests = [];

    public int Count => _guests.Count;

    public BaseNpc? First => Count > 0 ? _guests[0].Npc : null;

    /// <summary>Of several, the one who came first.</summary>
    public BaseNpc? HighestLevel => Count > 0 ? _guests.MaxBy(static guest => guest.Npc.Level).Npc : null;

    public BaseNpc? FirstBut(BaseNpc? other) => _guests.Find(guest => guest.Npc != other && guest.Npc.IsAlive).Npc;

    /// <summary>Those of the saved ids who live in the world.</summary>
    public List<BaseNpc> FindSaved(NpcMatcher matcher) => [.. savedIds.Select(matcher.WithUniqueID).OfType<BaseNpc>()];

    /// <summary>A newcomer shrinks into the house; one who was there before is hidden at once.</summary>
    public void Add(BaseNpc npc, bool isNew, Action inside)
    {
        if (!savedIds.Contains(npc.UniqueID))
            savedIds.Add(npc.UniqueID);
        _guests.Add((npc, isNew ? Tween.On(npc.GetTransform()).Scale(0, EnterTime).Call(Hide) : null));
        if (!isNew)
            Hide();

        void Hide()
        {
            npc.SetActive(false);
            inside();
        }
    }

    /// <summary>False for a stranger.</summary>
    public bool Remove(BaseNpc? npc)
    {
        var index = _guests.FindIndex(guest => guest.Npc == npc);
        if (index < 0)
            return false;
        _guests[index].Entering?.Stop();
        _guests.RemoveAt(index);
        savedIds.Remove(npc!.UniqueID);
        return true;
    }
}
