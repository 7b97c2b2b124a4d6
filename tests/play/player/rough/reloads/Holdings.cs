/*
 * Turns a game state into sorted names with counts, so that two moments can be compared entry by
 * entry. Purse counts what lies outside the worlds, OfLoadedWorld counts a live world, and Of
 * counts the same names from a record alone. All of them add up through Note, and the two world
 * counts share the Count methods, so a live world can be held against a record. MustEqual does the
 * comparing.
 */
using OrvoGame;
using OrvoGame.Home;
using OrvoGame.Level;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.World;
using OrvoGame.World.Element.Entity;
using OrvoGame.World.LootOrb;
using OrvoGame.World.Npc;

namespace Tolvan.Play.Rough;

/// <summary>What a player has, counted by name.</summary>
public sealed class Holdings : SortedDictionary<string, int>
{
    /// <summary>
    /// Ordinal comparison tells upper from lower case and gives the same order under any culture.
    /// </summary>
    private Holdings()
        : base(StringComparer.Ordinal)
    {
    }

    /// <summary>What belongs to no world.</summary>
    public static Holdings Purse()
    {
        var (purse, levels) = (new Holdings(), LevelManager.Info);
        foreach (var type in Enum.GetValues<CurrencyType>())
            purse.Note($"{type}", PlayerManager.GetCurrency(type));
        purse.Note("light", HomeManager.GetDragonPower());
        purse.Note("stars", HomeManager.GetStarCount());
        purse.Note("keys", HomeManager.GetKeyCount());
        purse.Note("energy", HomeManager.GetUserPower());
        purse.Note("levels won", levels.LatestLevelIndex);
        purse.Note("due reward", levels.DueReward is null ? 0 : 1);
        // The price is part of the name, so a changed price shows as one entry gone and another
        // come.
        foreach (var offered in levels.DueReward?.Things ?? [])
            purse.Note($"offered {offered.ID} for {offered.Price}", offered.Count);

        // The chest of a due reward is handed out whenever its window opens.
        var dueChests = levels.DueReward?.ChestIndex >= 0 ? 1 : 0;
        // With three valid chests and one of them due, 2 is noted. Without a due reward the index
        // is null, the comparison is false and nothing is taken off.
        purse.Note("chests", levels.LevelChestUnlockInfo.GetLevelChestValidCount() - dueChests);
        return purse;
    }

    /// <summary>From all that lives there, on tiles, in the hand or in the air; not from its record.</summary>
    public static Holdings OfLoadedWorld(Witness? witness)
    {
        var (held, world) = (new Holdings(), Stage.World);
        foreach (var thing in witness?.Things ?? Stage.Things)
            held.CountThing(thing.Info);
        foreach (var orb in world.GetLootOrbLayer().GetLootOrbList())
            held.CountOrb(orb.Info);
        foreach (var worker in Stage.Workers.Where(static worker => !worker.IsMerging))
            held.CountWorker(worker.Info);
        // These have a record but no worker in the scene, so they are added under the name that
        // CountWorker would give them.
        foreach (var id in witness?.Unborn ?? [])
            held.Note($"worker {id}");
        foreach (var tile in world.Tiles)
            if (world.GetFogLayer().GetFog(tile) is not null)
                held.CountMist(world.GetElementLayerInfo().ElementInfoList.At(tile));
        held.Note("healed tiles", world.UnlockSys.GetUnlockCount());
        held.Note("points", world.GetPoint());
        return held;
    }

    /// <summary>A world that isn't loaded is nothing but its record.</summary>
    public static Holdings Of(WorldInfo record)
    {
        var held = new Holdings();
        // When the fog list is null no tile is walked, and neither mist nor things are counted.
        if (record.FogInfo.FogValueList is { } mist)
            foreach (var tile in new TileWalk(Vector2Int.Zero, new Vector2Int(mist.GetLength(0), mist.GetLength(1))))
                if (mist.At(tile) != 0)
                    held.CountMist(record.ElementInfo.ElementInfoList.At(tile));
                else if (record.ElementInfo.ElementInfoList.At(tile) is { } thing)
                    held.CountThing(thing);
        record.LootOrbInfo.LootOrbInfoList.ForEach(held.CountOrb);
        record.NpcInfo.NpcInfoList.ForEach(held.CountWorker);
        held.Note("healed tiles", record.UnlockSysInfo.GetUnlockCount());
        held.Note("points", record.Point);
        return held;
    }

    /// <summary>Throws with all that differs.</summary>
    public void MustEqual(Holdings now, string when)
    {
        // Names of both sides are joined, so what vanished and what is new both show. A missing
        // name counts as 0 and equals an entry of 0.
        var changes = Keys.Union(now.Keys)
            .Select(name => (Name: name, Was: this.GetValueOrDefault(name), Is: now.GetValueOrDefault(name)))
            .Where(static entry => entry.Was != entry.Is)
            .Select(static entry => $"{entry.Name} {entry.Was} -> {entry.Is}")
            .ToList();
        if (changes.Count > 0)
            throw new PlayException($"{when}: {string.Join(", ", changes)}");
    }

    public override string ToString() => string.Join(' ', this);

    /// <summary>
    /// Adds to what is there: two things of ID 5 end as "thing 5" with 2.
    /// </summary>
    private void Note(string name, int count = 1) => this[name] = this.GetValueOrDefault(name) + count;

    /// <summary>On a tile, in an orb or in a worker's hands: a save may move it from one to another.</summary>
    private void CountThing(ElementInfo thing)
    {
        Note($"thing {thing.ElementID}");
        // The clicks left are summed per ID, so a pile partly used up differs from a full one
        // though its thing count stays 1.
        if (Configure.World.ElementPileID.Values.Contains(thing.ElementID))
            Note($"in pile {thing.ElementID}", thing.ClickRemain);
    }

    /// <summary>
    /// Mist over an empty tile goes under 0.
    /// </summary>
    private void CountMist(ElementInfo? hidden) => Note($"mist over {hidden?.ElementID ?? 0}");

    private void CountOrb(LootOrbInfo orb)
    {
        foreach (var item in orb.ItemList)
            if (item.ElementInfo is { } thing)
                CountThing(thing);
            else
                Note($"thing {item.ID}");
    }

    private void CountWorker(BaseNpcInfo worker)
    {
        Note($"worker {worker.ID}");
        // A load has the same name as a thing on a tile, so picking it up leaves the sum
        // unchanged.
        if (worker.CarryID != 0)
            Note($"thing {worker.CarryID}", worker.CarryCount);
    }
}
