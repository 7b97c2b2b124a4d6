/*
 * Reports the showing of a jar under act_jar; a null elementID becomes an empty payload.
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class ActJar
    {
        private const string Name = "act_jar";

        public static void Show(string? elementID) => Send(Name, "show", $"{elementID}");
    }
}
