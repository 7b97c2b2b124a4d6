using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Config;
using OrvoGame.Level;
using OrvoGame.UI;
using OrvoGame.World;
using OrvoGame.World.Element;
using OrvoGame.World.Work;

namespace OrvoGame.Helper;

/// <summary>
/// What the whole game asks about worlds and the things in them. First: whose id it is, which world is open, and what
/// the tables say.
/// </summary>
public static partial class WorldHelper
{
    private static int CurrentWorldIndex => WorldManager.GetCurrentWorldIndex();

    public static bool IsElement(int id) => id is >= 1000000 and < 9999999;

    public static bool IsNpc(int id) => id is > 1000 and < 9999;

    /// <summary>For ids that come from outside.</summary>
    public static bool IsKnownElementOrNpc(int id) =>
        IsNpc(id) ? ConfigManager.Npc[id] is not null : ConfigManager.Element[id] is not null;

    public static bool IsTalent(int id) => id < 100;

    public static bool IsCampWorld() => CurrentWorldIndex == Configure.Map.CAMPSITE_MAP_ID;

    public static bool IsWorld() => CurrentWorldIndex != -1;

    /// <summary>The map of levels is no world.</summary>
    public static bool IsNotWorld() => CurrentWorldIndex == -1;

    public static bool IsActivityWorld() => CurrentWorldIndex > 90000;

    public static bool IsLevelWorld() => IsWorld() && !IsCampWorld() && !IsActivityWorld();

    public static bool IsChallengeLevelWorld() =>
        LevelManager.GetLevelTypeByWorldID(CurrentWorldIndex) == LevelManager.LevelType.Challenge;

    /// <summary>As reports call the place.</summary>
    public static string GetWorldName() =>
        IsCampWorld() ? "camp"
        : IsNotWorld() ? "map"
        : IsActivityWorld() ? "evnt"
        : $"level_{LevelManager.GetCurrentLevelId()}";

    public static int GetElementLevel(int elementId) => ConfigManager.Element[elementId]!.Level;

    public static int GetNpcLevel(int npcId) => ConfigManager.Npc[npcId]!.Level;

    public static int GetElementOrNpcLevel(int id) => IsNpc(id) ? GetNpcLevel(id) : GetElementLevel(id);

    public static int GetElementQuality(int elementId) => (int)(ConfigManager.Element[elementId]?.Quality ?? 0);

    public static int GetNpcQuality(int npcId) => (int)(ConfigManager.Npc[npcId]?.Quality ?? 0);

    public static int GetElementOrNpcQuality(int id) => IsNpc(id) ? GetNpcQuality(id) : GetElementQuality(id);

    public static ElementKind GetElementKind(int elementId) => ConfigManager.Element[elementId]!.Kind;

    public static string GetElementName(int id) =>
        ConfigManager.Element[id] is { } element ? Lang.Get(element.NameID) : "";

    public static string GetNpcRaceName(int ID) =>
        ConfigManager.Npc[ID] is { } npc ? Lang.Get(npc.RaceNameID) : "";

    public static string GetElementOrNpcName(int id) => IsNpc(id) ? GetNpcRaceName(id) : GetElementName(id);

    public static string GetQualityName(WorldQuality quality) =>
        quality == WorldQuality.None ? "" : Lang.Get(TextId.QualityCommon + (quality - WorldQuality.Common));

    /// <summary>How often a new element can be tapped; 0 when it produces nothing.</summary>
    public static int GetElementRandomClickRemainFromCfg(int elementID) =>
        ConfigManager.Element[elementID] is { } element
        && ConfigManager.Fission[element.FissionID] is { ClickLimits: { Length: > 0 } limits }
            ? Host.Random.Pick(limits)
            : 0;

    /// <summary>Without those that a merge only kept.</summary>
    public static int GetMergeListNewElementCount(int mergeElementID, List<int> mergeResultList) =>
        mergeResultList.Count(id => id != mergeElementID);

    /// <summary>Somewhere between two circles, in a whole-degree direction.</summary>
    public static Vector2 RandCircle(float minRadius, float maxRadius) => MathHelper.RandCircle(minRadius, maxRadius);

    /// <summary>Says on the map why nobody comes; nothing when somebody does.</summary>
    public static void ShowWorkPublishStateToast(WorkPublishState state, Vector2 pos)
    {
        int? text = state switch
        {
            WorkPublishState.Invalid => TextId.DoesNotWorkHere,
            WorkPublishState.NotIdleWorker => TextId.NoIdleWorker,
            WorkPublishState.EnduranceNotEnough => TextId.TooSleepy,
            WorkPublishState.LimitWorker => TextId.EnoughWorkers,
            _ => null,
        };
        if (text is not { } id)
            return;
        ToastHelper.ShowScene(Lang.Get(id), pos);
        AudioManager.PlaySound(Configure.Audio.RefuseUri);
    }
}
