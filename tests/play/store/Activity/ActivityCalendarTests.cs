/*
 * Questions the built-in server about its event calendar, its leaderboard and its claims while the
 * player's clock is moved between the questions. Ask turns a request with a callback into a plain
 * return value by running the game until the answer comes, and Post, Claim and Own are built on
 * it.
 */
using Http.Data;
using OrvoGame.Config;
using OrvoGame.Player;
using OrvoGame.Player.Activity;

namespace Tolvan.Play.Tests;

/// <summary>What the built-in server tells of events.</summary>
public sealed class ActivityCalendarTests : OnlineTest
{
    private const int Day = 86400;

    [Fact]
    public void OnAnyDateAnEventOfTheTableIsNearAndNoIdComesTwice()
    {
        var starts = new Dictionary<int, long>();
        Player.Clock.UtcNow = Player.Clock.UtcNow.AddYears(-2);
        // 200 visits at 30.3 days cover more than 16 years, and the fraction shifts the time of
        // day by about seven hours each time.
        for (var visit = 0; visit < 200; visit++)
        {
            var list = Ask<List<ActivityData>?>(static answer => ActivityHelper.GetActivityDataList(answer))!;
            Assert.InRange(list[0].GetStartDeltaTime(), -4 * Day, 3 * Day);
            Assert.True(list[0].GetEndDeltaTime() > 0);
            foreach (var data in list)
            {
                Assert.NotNull(ConfigManager.Activity[data.ID]);
                // An ID met for the first time is compared with its own start and passes; one met
                // again must have kept its start.
                Assert.Equal(starts.GetValueOrDefault(data.ID, data.StartTime), data.StartTime);
                starts[data.ID] = data.StartTime;
            }

            Player.Clock.UtcNow = Player.Clock.UtcNow.AddDays(30.3);
        }
    }

    [Fact]
    public void AGameThatIsNeverClosedHearsOfEventsAfterWeeks()
    {
        Player.Clock.Advance(43 * Day);
        Player.WaitUntil(static () =>
            PlayerManager.ActivitySys.Calendar.ActivityDataList?.Exists(static data => data.GetEndDeltaTime() > 0)
            == true);
    }

    [Fact]
    public void TheOthersCatchUpAndNothingCountsOutOfItsTime()
    {
        var id = Stage.NextActivity(Player).ID;
        Assert.True(Post(id, 2000));
        Assert.False(Post(id + 1, 2000));
        Assert.False(Claim(id));
        Assert.Equal((1, 2000), Own(id));

        Player.Clock.Advance(3 * Day);
        // The lower score is accepted but 2000 stays the best, while the others have pushed the
        // player down to rank 6 or below.
        Assert.True(Post(id, 5));
        Assert.InRange(Own(id).Rank, 6, 15);
        Assert.Equal(2000, Own(id).Score);

        Player.Clock.Advance(2 * Day);
        Assert.False(Claim(id - 1));
        // After the end but before the claim, the server names the same rank as the board.
        Assert.Equal(Own(id).Rank, Ask<ActivityClaimResult>(answer => ActivityHelper.IsClaimed(id, answer)).UserRank);
        Assert.True(Claim(id));
        Assert.False(Claim(id));
        Assert.False(Post(id, 9000));

        // The clock was wrong, and the event still runs.
        Player.Clock.UtcNow -= TimeSpan.FromDays(4);
        Assert.True(Post(id, 9000));
        Player.Clock.Advance(4 * Day);
        Assert.True(Claim(id));
    }

    private bool Post(int id, int score) => Ask<bool>(answer => ActivityHelper.PostActivityScore(id, score, answer));

    /// <summary>
    /// Success and failure both give an answer, so a refusal doesn't leave Ask waiting.
    /// </summary>
    private bool Claim(int id) => Ask<bool>(answer => ActivityHelper.Claim(id, () => answer(true), _ => answer(false)));

    private (int Rank, long Score) Own(int id)
    {
        var board = Ask<ActivityBoardData?>(
            answer => ActivityHelper.GetActivityLeaderBoard(id, GetActivityBoard.Type.My, answer))!;
        Assert.Null(board.Top);
        var own = board.My!.LeaderBoard![board.My.Pos];
        Assert.Equal(PlayerManager.LoginSys.GetUserId(), own.User!.UserID);
        return (own.Rank, own.Score);
    }

    private T Ask<T>(Action<Action<T>> request)
    {
        var answers = new List<T>();
        request(answers.Add);
        // Waits for the number of answers, not their value, so null or false counts as one.
        Player.WaitUntil(() => answers.Count > 0);
        return answers[0];
    }
}
