/*
 * Holds the saved state of a worker or enemy, and writes and reads it under named keys. A new one
 * is filled from its table row by the constructor with arguments; a saved one starts from the
 * defaults and is filled by Decode. During play, endurance and health change through methods that
 * keep them in range.
 */
using OrvoFramework.Core.Archive;
using OrvoGame.Config;
using OrvoGame.Data.Instruction;
using OrvoGame.Helper;

namespace OrvoGame.World.Npc;

/// <summary>What is saved of a worker or an enemy. The live one writes into it.</summary>
public sealed class BaseNpcInfo() : IArchiveInfo
{
    public BaseNpcInfo(int uniqueID, int id, Vector2 position)
        : this()
    {
        UniqueID = uniqueID;
        ID = id;
        Position = position;
        // With an unknown id, the ids and position are kept, but health and endurance stay 0.
        if (ConfigManager.Npc[id] is not { } config)
            return;
        Hp = (short)config.Hp;
        var isNormal = InstructionDataManager.Instance.IsNpcNormalPower();
        SetEndurance(isNormal ? config.Endurance : ConfigManager.CoreData.maxNpcPower);
    }

    public int UniqueID { get; private set; }

    /// <summary>Its row in the table.</summary>
    public int ID { get; private set; } = -1;

    public string Name { get; internal set; } = MiscHelper.RandomName();

    public Vector2 Position { get; set; }

    public byte Endurance { get; private set; }

    public short Hp { get; private set; }

    /// <summary>0 when it carries nothing.</summary>
    public int CarryID { get; private set; }

    public int CarryCount { get; private set; }

    /// <summary>
    /// Clamped before the cast, which would otherwise wrap: 300 becomes 255, and -5 becomes 0.
    /// </summary>
    public void SetEndurance(int value) => Endurance = (byte)Math.Clamp(value, 0, byte.MaxValue);

    /// <summary>
    /// A negative value counts as 0, so this can't raise endurance; taking 5 from 3 leaves 0.
    /// </summary>
    public void DecEndurance(int value) => SetEndurance(Endurance - Math.Max(value, 0));

    /// <summary>
    /// Stops at 0, the value at which BaseNpc.OnDamage lets it die; negative damage doesn't heal.
    /// </summary>
    public void DecHp(int value) => Hp = (short)Math.Max(Hp - Math.Max(value, 0), 0);

    public void SetCarry(int id, int count) => (CarryID, CarryCount) = (id, count);

    public void Encode(ArchiveEncoder encoder)
    {
        encoder.Write("UniqueID", UniqueID);
        encoder.Write("ID", ID);
        encoder.Write("Name", Name);
        encoder.WriteMinor("Position", Position);
        encoder.Write("Endurance", Endurance);
        encoder.Write("Hp", Hp);
        encoder.Write("CarryID", CarryID);
        encoder.Write("CarryCount", CarryCount);
    }

    /// <summary>
    /// The current value is the fallback for each key, so one missing from a save leaves the
    /// default, such as the random name. The names must match those in Encode.
    /// </summary>
    public void Decode(ArchiveDecoder decoder)
    {
        UniqueID = decoder.Read("UniqueID", UniqueID);
        ID = decoder.Read("ID", ID);
        Name = decoder.Read("Name", Name);
        Position = decoder.Read("Position", Position);
        Endurance = decoder.Read("Endurance", Endurance);
        Hp = decoder.Read("Hp", Hp);
        CarryID = decoder.Read("CarryID", CarryID);
        CarryCount = decoder.Read("CarryCount", CarryCount);
    }
}
