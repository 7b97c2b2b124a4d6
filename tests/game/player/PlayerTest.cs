using OrvoFramework.Core.Archive;
using OrvoFramework.Core.Event;
using OrvoFramework.Helper;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.World;

namespace OrvoGame.Tests.Player;

/// <summary>A new player with the real tables, and no world on the screen.</summary>
public abstract class PlayerTest : GameTest
{
    protected PlayerTest()
    {
        LoadTables();
        Directory.CreateDirectory(Host.Setup.Folders.Persistent);
        WorldManager.UnloadWorld();
        Start();
    }

    /// <summary>On what lies on the disk.</summary>
    protected static void Start()
    {
        EventManager.Startup();
        PlayerManager.Startup();
        HomeManager.Startup();
    }

    protected static void Restart()
    {
        EventManager.Send<EnterBackgroundEvent>();
        Start();
    }

    /// <summary>Grows with every such event from now on.</summary>
    protected static List<T> Hear<T>()
        where T : BaseEvent
    {
        var heard = new List<T>();
        EventManager.Register<T>(heard.Add);
        return heard;
    }

    /// <summary>A record as it is read from a file that holds these fields only.</summary>
    protected static T Stored<T>(Action<ArchiveEncoder> write)
        where T : IArchiveInfo, new()
    {
        var path = PathHelper.GetPersistentDataPath("record");
        var (writer, reader, record) = (new ArchiveCodec(path), new ArchiveCodec(path), new T());
        Assert.True(writer.Encode(new Fields(write)) && writer.Save() && reader.Load() && reader.Decode(record));
        return record;
    }

    private sealed class Fields(Action<ArchiveEncoder> write) : IArchiveInfo
    {
        public void Encode(ArchiveEncoder encoder) => write(encoder);

        public void Decode(ArchiveDecoder decoder) => throw new NotSupportedException();
    }
}
