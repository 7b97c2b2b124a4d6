using OrvoFramework.Core.Archive;

namespace OrvoGame.World.Mission;

public sealed class MissionSystemInfo : IArchiveInfo
{
    public const int MissionCount = 4;

    /// <summary>Null for an empty slot.</summary>
    public MissionInfo?[] MissionList { get; } = new MissionInfo?[MissionCount];

    /// <summary>The ids of those that were completed in each slot; null until a new or older world is loaded.</summary>
    public int[]?[] DoneList { get; } = new int[MissionCount][];

    /// <summary>The last one that was completed in each slot, or 0: all that older saves tell.</summary>
    public int[] LastDoneList { get; } = new int[MissionCount];

    public void SetMapData(MapMetaData data)
    {
        for (var i = 0; i < MissionCount; i++)
            MissionList[i] = data.MissionList[i] == 0 ? null : new MissionInfo(i, data.MissionList[i]);
    }

    public void Encode(ArchiveEncoder encoder)
    {
        for (var i = 0; i < MissionCount; i++)
        {
            encoder.Write($"HasMission_{i}", MissionList[i] is not null);
            encoder.WriteSub($"Mission_{i}", MissionList[i]);
            encoder.WriteArray($"Done_{i}", DoneList[i]);
            encoder.Write($"Completed_{i}", LastDoneList[i]);
        }
    }

    public void Decode(ArchiveDecoder decoder)
    {
        for (var i = 0; i < MissionCount; i++)
        {
            var isThere = decoder.Read($"HasMission_{i}", false);
            MissionList[i] = isThere ? decoder.ReadSub<MissionInfo>($"Mission_{i}") : null;
            MissionList[i]?.Index = i;
            DoneList[i] = decoder.ReadArray<int>($"Done_{i}", null);
            LastDoneList[i] = decoder.Read($"Completed_{i}", 0);
        }
    }
}
