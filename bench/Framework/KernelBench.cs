/*
 * Times the framework's archive, events, timers and motions, each against its own limit in
 * milliseconds. Run goes through them in order: it encodes and decodes a tree of records by way of
 * a temporary file, sends one event to many handlers, then ticks timers and motions together. The
 * nested records stand for a game's save and write and read themselves through the archive's
 * interface.
 */
using System.Numerics;
using OrvoFramework.Core.Archive;
using OrvoFramework.Core.Async.Timer;
using OrvoFramework.Core.Event;
using OrvoFramework.Core.Motion;
using Tolvan.Engine;

namespace Tolvan.Bench.Framework;

/// <summary>What the framework's kernel may cost: saves, events, timers.</summary>
internal static class KernelBench
{
    /// <summary>
    /// Handlers, timers and decoded values add to it, so that their work has an effect. No verdict
    /// depends on the total.
    /// </summary>
    private static int _count;

    public static void Run()
    {
        // The two types that are nested in others are registered before the first encoding; the
        // tree itself is handed over as an object.
        ArchiveRegister.Add<ElementRecord>();
        ArchiveRegister.Add<BuildingRecord>();
        var path = Path.GetTempFileName();
        var tree = new TreeRecord(5000);
        Measure.Print("encode 5,000 records", 5, 100, () => new ArchiveCodec(path).Encode(tree));

        // The timed encodings never call Save, so the file is written here, once, before decoding
        // reads it.
        var save = new ArchiveCodec(path);
        save.Encode(tree);
        save.Save();
        Measure.Print("decode 5,000 records", 10, 100, () =>
        {
            // A new codec each time, so every run reads and decodes the whole file again, file
            // access included.
            var load = new ArchiveCodec(path);
            load.Load();
            // Starts from a tree without a grid, so the elements all come from the file.
            load.Decode(new TreeRecord(0));
        });
        Console.WriteLine($"a save of {new FileInfo(path).Length / 1024} KB");
        File.Delete(path);

        EventManager.Startup();
        for (var i = 0; i < 20; i++)
            EventManager.Register<CountEvent>(static _ => _count++);
        // One message serves all sends, which keeps its own allocation out of the figure.
        var message = new CountEvent();
        Measure.Print("send to 20 handlers", 0.001, 100_000, () => EventManager.SendGuarded(message));

        TimerManager.Startup();
        // The times run from 0 to 0.49, twenty timers for each, so that they don't all fall due in
        // the same tick.
        for (var i = 0; i < 1000; i++)
            TimerManager.AddTimer(0.01f * (i % 50), static () => _count++, -1);
        Host.Start(new HostSetup());
        MotionManager.Startup();
        for (var i = 0; i < 1000; i++)
            MotionManager.ExecuteMotion(new SceneObject("item"), MakeMotion(i));
        Measure.Print("1,000 motions and timers", 0.3, 10_000, static () =>
        {
            TimerManager.Tick(1f / 60);
            MotionManager.Tick(1f / 60);
        });
    }

    /// <summary>
    /// Two sequences side by side. The wait shifts the motions against each other: i = 70 waits
    /// 0.01 * 20 = 0.2, so its first sequence takes 0.5 + 0.2 + 0.5 = 1.2.
    /// </summary>
    private static BaseMotion MakeMotion(int i) => MotionHelper.Parallel()
        .BeginSequence(true).Move(0.5f, new Vector3(i, 1, 0), false).Wait(0.01f * (i % 50))
        .Move(0.5f, Vector3.Zero, false).EndSequence()
        .BeginSequence(true).Scale(1, new Vector3(2), false).SetScale(Vector2.One).EndSequence()
        .Flush();

    private sealed class CountEvent : BaseEvent;

    /// <summary>A grid of elements, three of four cells taken by a building's parts.</summary>
    private sealed class TreeRecord(int count) : IArchiveInfo
    {
        /// <summary>
        /// Each element brings three building records, so a quarter of the count suffices: 5000 / 4
        /// = 1250 elements and 3750 parts.
        /// </summary>
        private ElementRecord?[,]? _elements = Create(count / 4);

        public void Encode(ArchiveEncoder encoder) => encoder.WriteSubArray2("ElementInfoList", _elements);

        public void Decode(ArchiveDecoder decoder) => _elements = decoder.ReadSubArray2("ElementInfoList", _elements);

        private static ElementRecord?[,]? Create(int count)
        {
            if (count == 0)
                return null;
            // The count must be a multiple of 50, or the last elements fall outside the grid; 1250
            // fills 50 by 25.
            var elements = new ElementRecord?[50, count / 50];
            for (var i = 0; i < count; i++)
                elements[i % 50, i / 50] = new ElementRecord { Id = 1_001_000 + i };
            return elements;
        }
    }

    private sealed class ElementRecord : IArchiveInfo
    {
        private readonly BuildingRecord[] _parts = [new(), new(), new()];

        public int Id { get; set; }

        /// <summary>
        /// Names and number types must match those in Decode, where the default value chooses the
        /// type to read.
        /// </summary>
        public void Encode(ArchiveEncoder encoder)
        {
            encoder.Write("id", Id);
            encoder.Write("fc", (short)1);
            encoder.Write("a_fc", (short)0);
            encoder.Write("cr", 12);
            encoder.Write("hp", (short)100);
            encoder.WriteSub("JarInfo", _parts[0]);
            encoder.WriteSub("HouseInfo", _parts[1]);
            encoder.WriteSub("UpgradeInfo", _parts[2]);
        }

        public void Decode(ArchiveDecoder decoder)
        {
            Id = decoder.Read("id", 0);
            // Adds 1 + 0 + 12 here and 100 for the next line, so 113 for each element besides its
            // parts.
            _count += decoder.Read("fc", (short)0) + decoder.Read("a_fc", (short)0) + decoder.Read("cr", 0);
            _count += decoder.Read("hp", (short)0);
            _parts[0] = decoder.ReadSub<BuildingRecord>("JarInfo");
            _parts[1] = decoder.ReadSub<BuildingRecord>("HouseInfo");
            _parts[2] = decoder.ReadSub<BuildingRecord>("UpgradeInfo");
        }
    }

    private sealed class BuildingRecord : IArchiveInfo
    {
        private int _value = 5;

        public void Encode(ArchiveEncoder encoder)
        {
            encoder.Write("Level", _value);
            encoder.Write("Time", 12.5);
            encoder.Write("IsOpen", true);
            encoder.WriteArray("Slots", [1, 2, 3]);
        }

        public void Decode(ArchiveDecoder decoder)
        {
            _value = decoder.Read("Level", 0);
            // With the values that Encode writes, a record adds 12 + 1 here and the 3 slots below,
            // 16 in all.
            _count += (int)decoder.Read("Time", 0.0) + (decoder.Read("IsOpen", false) ? 1 : 0);
            _count += decoder.ReadArray("Slots", [0, 0, 0]).Length;
        }
    }
}
