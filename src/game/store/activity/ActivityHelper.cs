/*
 * Turns questions about events into HTTP requests through HttpManager. The methods return nothing;
 * answers arrive later through the callbacks, and no state is kept here. Url puts the event's id
 * into the address wherever a request concerns a single event. The bonus address serves two
 * purposes: a GET asks whether the reward was claimed, a POST claims it.
 */
using System.Globalization;
using Http.Data;
using OrvoFramework.Core.Net.Http;
using OrvoGame.Http;

namespace OrvoGame.Player.Activity;

/// <summary>What the game asks the server about events.</summary>
public static class ActivityHelper
{
    /// <summary>The rank in the answer of a check that failed.</summary>
    public const int UnknownRank = -1;

    /// <summary>
    /// The callback must accept null, which it gets when the reply or its list is missing.
    /// </summary>
    public static void GetActivityDataList(
        Action<List<ActivityData>?> onSuccess, Action<ErrorResponseData>? onFailed = null) =>
        HttpManager.GetAsync<ActivityDataList>(Configure.Http.ACTIVITY, reply => onSuccess(reply?.EventList), onFailed);

    /// <summary>
    /// Success and failure both reach done. ActivityIsland.SyncScore remembers a score only on
    /// true, so a failed one is sent again at the next sync.
    /// </summary>
    public static void PostActivityScore(int activityID, long score, Action<bool> done) =>
        HttpManager.PostAsync<PostActivityBoardScore, EmptyResponseData>(
            Url(Configure.Http.ACTIVITY_LEADERBOARD, activityID), new() { Score = score },
            _ => done(true), _ => done(false));

    public static void GetActivityLeaderBoard(
        int activityID, GetActivityBoard.Type type, Action<ActivityBoardData?> onSuccess,
        Action<ErrorResponseData>? onFailed = null) =>
        HttpManager.GetAsync(
            Url(Configure.Http.ACTIVITY_LEADERBOARD, activityID), new GetActivityBoard(type), onSuccess, onFailed);

    /// <summary>Answers once; a check that fails reads as nothing to claim.</summary>
    public static void IsClaimed(
        int activityID, Action<ActivityClaimResult> onSuccess, Action<ErrorResponseData>? onFailed = null) =>
        HttpManager.GetAsync<ActivityClaimResult>(
            Url(Configure.Http.ACTIVITY_BONUS, activityID),
            result =>
            {
                if (result is not null)
                    onSuccess(result);
            },
            error =>
            {
                // Both callbacks run here, onFailed first. HasClaimed keeps a reward from being
                // offered, and UnknownRank tells this answer from a real one.
                onFailed?.Invoke(error);
                onSuccess(new ActivityClaimResult { HasClaimed = true, UserRank = UnknownRank });
            });

    /// <summary>The reply isn't read, so one without data is a success, too.</summary>
    public static void Claim(int activityID, Action onSuccess, Action<ErrorResponseData>? onFailed = null) =>
        HttpManager.PostAsync<EmptyResponseData>(
            Url(Configure.Http.ACTIVITY_BONUS, activityID), _ => onSuccess(), onFailed);

    /// <summary>
    /// A pattern "x/{0}" with id 7 gives "x/7", whatever the device's language.
    /// </summary>
    private static string Url(string pattern, int activityID) =>
        string.Format(CultureInfo.InvariantCulture, pattern, activityID);
}
