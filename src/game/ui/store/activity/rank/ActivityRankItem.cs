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
        Obj.SetText("Content/Name", name);
        Obj.SetText("Content/Score/Text", MiscHelper.FormatNumber(int.CreateSaturating(item.Score)));
        UIHelper.SetActive(Obj, "Content/Own", isOwn);
        UIHelper.ReplaceSprite(
            UIHelper.GetComponent<Image>(Obj, "Content"), false,
            isOwn ? Configure.Activity.RankMyBg : Configure.Activity.RankOtherBg);
    }
}
