/*
 * Walks the Element and Fission tables, logs each id and looks up in the other tables the ids that
 * a row refers to. A lookup that gives null ends in Warn, and the walk goes on.
 */
using OrvoGame.Config;
using OrvoGame.World;

namespace OrvoGame;

/// <summary>Logs the id of each row, and warns of those that name a row which another table lacks.</summary>
internal static class TableChecks
{
    public static void CheckElement()
    {
        foreach (var (id, row) in ConfigManager.Element.GetLineList())
        {
            Log.Info($"{id}");
            // A FissionID below 1 isn't looked up. The warning carries the FissionID; the row's
            // own id is in the log line just before it.
            if (row.FissionID >= 1 && ConfigManager.Fission[row.FissionID] is null)
                Warn(row.FissionID, "Fission表中没有对应的行", "has no row in the Fission table");
        }
    }

    public static void CheckFission()
    {
        foreach (var (id, row) in ConfigManager.Fission.GetLineList())
        {
            Log.Info($"{id}");
            WeightCalculator?[] producers = [row.ClickProducer, row.CollectProducer, row.AutoProducer];
            // A producer that is null counts as an empty list.
            foreach (var item in producers.SelectMany(static producer => producer?.GetItemList() ?? []))
                if (ConfigManager.Element[item.ID] is null && ConfigManager.Npc[item.ID] is null)
                    Warn(id, "element和npc表中没有对应的行", "makes what has no row in the element and npc tables");
        }
    }

    /// <summary>
    /// The Chinese text is used only if the gui has letters for it.
    /// </summary>
    private static void Warn(int id, string finding, string english) =>
        Log.Warning($"{id} {(Host.Gui.HasLetters(finding) ? finding : english)}");
}
