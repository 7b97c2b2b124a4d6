using OrvoGame.ABTest;
using OrvoGame.Player;

namespace Tolvan.Play;

public static partial class Stage
{
    /// <summary>The game's test parameters until its next start, as members of a JSON object with ' for ".</summary>
    public static void Parameters(string members) =>
        GameABTest.InitAbTestData($"{{{members.Replace('\'', '"')}}}", "|", "|||");

    /// <summary>Everybody is asked, at once.</summary>
    public static void Questionnaire(string link)
    {
        Parameters($"'ASQDiscover_isOpen':true, 'ASQPayment':'all', 'ASQDiscover_Link':'{link}'");
        PlayerManager.QuestSys.UpdateState();
    }
}
