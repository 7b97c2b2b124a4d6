/*
 * Draws one leaderboard row, with a label and background of its own when the entry's user is the
 * player.
 */
using Http.Data;
using OrvoGame.Helper;
using OrvoGame.Player;

namespace OrvoGame.UI.Activity;

/// <summary>A row of the leaderboard.</summary>
internal sealed class ActivityRankItem(SceneObject row)
{
    public void UpdateData(ActivityBoardItem item)
    {
        var name = item.User?.UserID ?? "";
        var isOwn = name == PlayerManager.LoginSys.GetUserId();
        row.ShowRank(item.Rank);
        row.SetText("Content/Name", isOwn ? Lang.Get(TextId.You) : name);
        // A score beyond the int range is held at its limit, where a plain cast could wrap to a
        // negative number.
        row.SetText("Content/Score/Text", MiscHelper.FormatNumber(int.CreateSaturating(item.Score)));
        row.SetSprite("Content", isOwn ? Configure.Activity.RankMyBg : Configure.Activity.RankOtherBg);
    }
}
