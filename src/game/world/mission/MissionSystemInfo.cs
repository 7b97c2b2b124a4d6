using OrvoFramework.Core.Archive;

namespace OrvoGame.World.Mission;

public sealed class MissionSystemInfo : IArchiveInfo
{
    public const int MissionCount = 4;

    /// <summary>Null for an empty slot.</summary>
    public MissionInfo?[] MissionList { get; } = new MissionInfo?[MissionCount];

    /// <summary>The id of the last one that was completed in each slot, or 0.</summary>
    public int[] CompletedList { get; } = new int[MissionCount];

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
            encoder.Write($"Completed_{i}", CompletedList[i]);
        }
    }

    public void Decode(ArchiveDecoder decoder)
    {
        for (var i = 0; i < MissionCount; i++)
        {
            var isThere = decoder.Read($"HasMission_{i}", false);
            MissionList[i] = isThere ? decoder.ReadSub<MissionInfo>($"Mission_{i}") : null;
            MissionList[i]?.Index = i;
            CompletedList[i] = decoder.Read($"Completed_{i}", 0);
        }
    }
}
