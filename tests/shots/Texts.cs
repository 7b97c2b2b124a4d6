using OrvoFramework.Game;

namespace Tolvan.Shots;

internal static class Texts
{
    /// <summary>Gives templates the game's texts without its other tables.</summary>
    public static void Load()
    {
        var table = new DataTable("lang.ob");
        table.Parse(Files.Get<RawData>("data/cfg", "lang.ob").Bytes);
        Host.Texts = id => table.Value<string>(id, "en")?.Replace("\\n", "\n") ?? $"<{id}>";
    }
}
