using OrvoFramework.Game;
using OrvoFramework.Helper;

namespace OrvoGame.UI.Activity;

/// <summary>What the windows of an event show alike.</summary>
internal static class ActivityWidgets
{
    /// <summary>As reports name a list of ids and counts.</summary>
    public static string Describe(int[] pairs) =>
        string.Join(',', pairs.Chunk(2).Select(static pair => $"{pair[0]}_{pair[1]}"));

    /// <summary>A card with picture, name and count.</summary>
    public static void ShowCard(this SceneObject card, string iconPath, int id, int count)
    {
        card.ShowReward(id, count, iconPath, "CountText");
        ElementDetailHelper.AddClickEvent(card, id);
    }

    /// <summary>Returns the text on the bar.</summary>
    public static string ShowProgress(this SceneObject bar, string textPath, int value, int target)
    {
        value = Math.Min(value, target);
        var text = $"{value}/{target}";
        bar.Get<Slider>()!.Value = (float)value / target;
        bar.SetText(textPath, text);
        return text;
    }

    /// <summary>A medal for the first three, else the number.</summary>
    public static void ShowRank(this SceneObject row, int rank)
    {
        var medal = Configure.Activity.RANK_ITEM_LIST.Cast<AssetUri?>().ElementAtOrDefault(rank - 1);
        UIHelper.SetActive(row, "Content/RankIcon", medal is not null);
        UIHelper.SetActive(row, "Content/RankText", medal is null);
        row.SetText("Content/RankText", $"{rank}");
        if (medal is not null)
            row.SetSprite("Content/RankIcon", medal);
    }
}
