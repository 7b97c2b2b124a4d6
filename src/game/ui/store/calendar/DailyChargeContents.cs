/*
 * Fills the reward panel for the day picked in the calendar. The public Show can run again for
 * another day: it stops the old sparkles, draws up to three things and the gems through the
 * private Show, and writes the energy.
 */
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Config.Home;
using OrvoGame.Helper;
using Resource;

namespace OrvoGame.UI.Home;

/// <summary>What the picked day of the calendar brings.</summary>
internal sealed class DailyChargeContents(SceneObject root)
{
    private const string Gems = "Reward/Item3";

    /// <summary>
    /// Item3 is left out because it belongs to the gems.
    /// </summary>
    private static readonly string[] Things = ["Reward/Item1", "Reward/Item2", "Reward/Item4"];

    private readonly List<ParticleSfx?> _sparkles = [];

    public void Show(DailyChargeCfgLine day, bool isBought)
    {
        // The sparkles loop, so those of the previous day would play on if they were not stopped
        // here.
        _sparkles.ForEach(static sfx => SfxManager.StopSfx(sfx));
        _sparkles.Clear();
        var pairs = day.RewardList ?? [];
        for (var i = 0; i < Things.Length; i++)
        {
            var item = root.Find(Things[i])!;
            // Two pairs make four numbers: slots 0 and 1 pass with 0 and 2, but slot 2 gives 4 < 4
            // and is hidden.
            item.SetActive(2 * i < pairs.Length);
            if (!item.ActiveSelf)
                continue;
            var (id, count) = (pairs[2 * i], pairs[2 * i + 1]);
            Show(item, WorldHelper.GetElementOrNpcIconUri(id), WorldHelper.GetElementOrNpcName(id), count, isBought);
            // The slot is reused from day to day, so the handler for the old id goes before the
            // new one is added.
            ElementDetailHelper.Remove(item.Find("IconImage"));
            ElementDetailHelper.AddClickEvent(item.Find("IconImage"), id);
        }
        Show(root.Find(Gems)!, WorldHelper.GetGemIconUri(day.Gem), Lang.Get(762), day.Gem, isBought);
        root.SetText("Energy/Count", Configure.Home.Multiply + day.Energy);
    }

    private void Show(SceneObject item, AssetUri? icon, string name, int count, bool isBought)
    {
        UIHelper.ReplaceSprite(item.Find("IconImage")!.Get<Image>(), false, icon);
        item.SetText("IconImage/CountText", Configure.Home.Multiply + count);
        item.SetText("Des", name);
        UIHelper.SetActive(item, "IconImage/CannotTouch", isBought);
        UIHelper.SetActive(item, "IconImage/Check", isBought);
        // Only a day not yet bought sparkles, and each effect is kept so the next Show can stop
        // it.
        if (!isBought)
            _sparkles.Add(SfxManager.PlayParticleSfx(item.Find("Light"), ResDefine.SfxHome.EffDailychargeItem, true));
    }
}
