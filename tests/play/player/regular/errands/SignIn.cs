/*
 * Claims the daily reward by opening its window from the folder, tapping the reward at the claim
 * index and confirming, until the game says that none can be claimed.
 */
using OrvoGame.Home;
using OrvoGame.Home.Daily;

namespace Tolvan.Play;

internal sealed class SignIn(Visit visit) : Errand(visit)
{
    public override bool IsDue => IsInFolder("DailyReward") && Daily.IsDailyRewardCanClaim();

    private static DailySystem Daily => HomeManager.DailySys;

    public override void Do()
    {
        OpenFromFolder("DailyReward");
        Visit.Tap($"DailyRewardUI/Dialog/Rewards/Reward{Daily.GetDailyRewardClaimIndex()}");
        Claim(Deed.SignIn, "DailyRewardConfirmUI/Dialog/ClaimButton", static () => !Daily.IsDailyRewardCanClaim());
    }
}
