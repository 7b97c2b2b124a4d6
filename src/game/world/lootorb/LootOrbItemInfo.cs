/*
 * Holds one piece of an orb's content: an id, a fission count, a click count and, for elements,
 * the record itself. Blessing has no record and keeps its amount in the click count, so a reader
 * must look at the id before it knows what that number means.
 */
using OrvoFramework.Core.Archive;
using OrvoGame.Helper;
using OrvoGame.World.Element.Entity;

namespace OrvoGame.World.LootOrb;

/// <summary>An element, a worker or some blessing inside an orb.</summary>
public sealed class LootOrbItemInfo(int id, short fissionCount, int clickRemain, ElementInfo? elementInfo)
    : IArchiveInfo
{
    /// <summary>
    /// An id set apart: DispatchItem compares against it to pay out blessing instead of placing an
    /// element.
    /// </summary>
    public const int BlessingID = 1;

    public LootOrbItemInfo()
        : this(0, -1, -1, null)
    {
    }

    /// <summary>
    /// The click count is drawn anew on each call, so two pieces of one id may differ.
    /// </summary>
    public LootOrbItemInfo(int id)
        : this(id, 0, WorldHelper.GetElementRandomClickRemainFromCfg(id), new ElementInfo(id))
    {
    }

    /// <summary>The element's own record travels with it.</summary>
    public LootOrbItemInfo(ElementInfo element)
        : this(element.ElementID, element.FissionCount, element.ClickRemain, element)
    {
    }

    public int ID { get; private set; } = id;

    public short FissionCount { get; private set; } = fissionCount;

    /// <summary>Of blessing, how much it is.</summary>
    public int ClickRemain { get; private set; } = clickRemain;

    public ElementInfo? ElementInfo { get; private set; } = elementInfo;

    public static LootOrbItemInfo Blessing(int amount) => new(BlessingID, 0, amount, null);

    /// <summary>So many new ones, each with taps of its own.</summary>
    public static IEnumerable<LootOrbItemInfo> Many(int id, int count)
    {
        // Pieces are made only while the result is enumerated, and a second pass would make
        // different ones. A count of zero or less gives none.
        for (var i = 0; i < count; i++)
            yield return new LootOrbItemInfo(id);
    }

    public void Encode(ArchiveEncoder encoder)
    {
        // Decode reads by these same keys, so a key changed on one side alone no longer matches.
        encoder.Write("id", ID);
        encoder.Write("fc", FissionCount);
        encoder.Write("cr", ClickRemain);
        encoder.WriteSub("ElementInfo", ElementInfo);
    }

    public void Decode(ArchiveDecoder decoder)
    {
        ID = decoder.Read("id", ID);
        FissionCount = decoder.Read("fc", FissionCount);
        ClickRemain = decoder.Read("cr", ClickRemain);
        ElementInfo = decoder.Read("ElementInfo", ElementInfo);
    }
}
