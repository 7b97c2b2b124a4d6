using Http.Data;
using OrvoFramework.Extend;
using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.Player;
using Resource;

namespace OrvoGame.UI.Activity;

/// <summary>A row of the leaderboard.</summary>
internal sealed class ActivityRankItem()
    : OrvoLoopViewItem(AssetManager.CreateTemplateSync(ResDefine.UiActivity.ActivityRankItem)!, null)
{
    public void UpdateData(ActivityBoardItem? item)
    {
        if (item is null)
            return;
        var name = item.User?.UserID ?? "";
        var isOwn = name == PlayerManager.LoginSys.GetUserId();
        Obj.ShowRank(item.Rank);
        Obj.SetText("Content/Name", isOwn ? Lang.Get(45150) : name);
        Obj.SetText("Content/Score/Text", MiscHelper.FormatNumber(int.CreateSaturating(item.Score)));
        Obj.SetSprite("Content", isOwn ? Configure.Activity.RankMyBg : Configure.Activity.RankOtherBg);
    }
}
