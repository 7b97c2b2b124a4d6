using OrvoFramework.Core.Archive;

namespace OrvoGame.World.Npc;

/// <summary>The saved workers and enemies of a world.</summary>
public sealed class NpcLayerInfo : IArchiveInfo
{
    /// <summary>The next id to hand out; none is used twice.</summary>
    public int BaseNpcUniqueID { get; private set; } = 1;

    public List<BaseNpcInfo> NpcInfoList { get; } = [];

    public int CreateUniqueID() => BaseNpcUniqueID++;

    public void AddNpc(BaseNpcInfo info) => NpcInfoList.Add(info);

    public void RemoveNpc(BaseNpcInfo info) => NpcInfoList.Remove(info);

    public void Encode(ArchiveEncoder encoder)
    {
        encoder.Write("BaseNpcUniqueID", BaseNpcUniqueID);
        encoder.WriteSubArray("NpcInfoList", NpcInfoList.ToArray());
    }

    public void Decode(ArchiveDecoder decoder)
    {
        BaseNpcUniqueID = decoder.Read("BaseNpcUniqueID", BaseNpcUniqueID);
        NpcInfoList.AddRange(decoder.ReadSubList<BaseNpcInfo>("NpcInfoList"));
    }
}
