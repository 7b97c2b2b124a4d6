/*
 * Reports a fog unlock as fogID_star_dragon, so 8, 20 and 3 give "8_20_3".
 */
namespace OrvoGame;

public static partial class Analyzer
{
    public static class ActFog
    {
        private const string Name = "act_fog";

        public static void Unlock(int fogID, int star, int dragon) => Send(Name, "unlock", $"{fogID}_{star}_{dragon}");
    }
}
