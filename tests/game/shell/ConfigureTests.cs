/*
 * Checks that the fixed settings are filled in and that piggy bank scores follow from the tables.
 */
using System.Reflection;
using OrvoGame.Config;

namespace OrvoGame.Tests;

public class ConfigureTests : GameTest
{
    [Fact]
    public void EveryGroupHasAllItsValues()
    {
        var groups = new Queue<Type>([typeof(Configure)]);
        // Walks the nested public classes breadth first; IsClass leaves out enums and structs.
        while (groups.TryDequeue(out var group))
        {
            Assert.All(
                group.GetFields(BindingFlags.Static | BindingFlags.Public),
                static field => Assert.NotNull(field.GetValue(null)));
            foreach (var inner in group.GetNestedTypes().Where(static type => type.IsClass))
                groups.Enqueue(inner);
        }
    }

    [Fact]
    public void MissionsAndNewWorkersFillThePiggyBank()
    {
        LoadTables();
        // The score counts npc levels only: 1001101 in the list below is an element id and adds
        // nothing.
        var levels = ConfigManager.Npc[1011]!.Level + ConfigManager.Npc[1021]!.Level;

        Assert.Equal((10, 0), (Configure.PiggyBank.GetTaskScore(49999), Configure.PiggyBank.GetTaskScore(50000)));
        Assert.Equal(
            levels * ConfigManager.CoreData.npcScorePerLevel,
            Configure.PiggyBank.GetNpcMergeScore([1011, 1001101, 1021]));
    }
}
