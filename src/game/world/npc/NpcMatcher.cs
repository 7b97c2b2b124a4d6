namespace OrvoGame.World.Npc;

/// <summary>Finds workers and enemies, oldest first. Those that a merge has used up don't count.</summary>
public sealed class NpcMatcher(List<BaseNpc> npcList)
{
    public List<BaseNpc> WithNpcID(int npcID) => All(npc => npc.NpcID == npcID);

    public List<BaseNpc> WithRace(int race) => All(npc => npc.Race == race);

    /// <summary>With all of these bits.</summary>
    public List<BaseNpc> WithState(NpcState mask) => All(npc => npc.Data.IsState(mask));

    /// <summary>All that share the highest level.</summary>
    public List<BaseNpc> WithHighestLevel()
    {
        var level = All(static _ => true).Max(static npc => (int?)npc.Level);
        return All(npc => npc.Level == level);
    }

    public BaseNpc? WithUniqueID(int uniqueID) => First(npc => npc.UniqueID == uniqueID);

    public BaseNpc? First(Predicate<BaseNpc> test)
    {
        foreach (var npc in npcList)
            if (!npc.IsMerging && test(npc))
                return npc;
        return null;
    }

    public int Count(Predicate<BaseNpc> test)
    {
        var count = 0;
        foreach (var npc in npcList)
            if (!npc.IsMerging && test(npc))
                count++;
        return count;
    }

    /// <summary>Any one of those in the state, each as likely as the next.</summary>
    public BaseNpc? AnyWithState(NpcState mask)
    {
        BaseNpc? found = null;
        var count = 0;
        foreach (var npc in npcList)
            if (!npc.IsMerging && npc.Data.IsState(mask) && Host.Random.Range(0, ++count) == 0)
                found = npc;
        return found;
    }

    private List<BaseNpc> All(Predicate<BaseNpc> test) => npcList.FindAll(npc => !npc.IsMerging && test(npc));
}
