/*
 * Fills the reward panel for one day: up to three things, the gems and the energy. DailyChargeUI
 * calls the public Show at each selection. It clears the sparkles of the day before and hands each
 * cell to the private Show, which writes it and starts a new sparkle while the day is unbought.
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
    /// Item3 is left out because it is the gem cell, which is filled from day.Gem and not from the
    /// reward list.
    /// </summary>
    private static readonly string[] Things = ["Reward/Item1", "Reward/Item2", "Reward/Item4"];

    private readonly List<ParticleSfx?> _sparkles = [];

    public void Show(DailyChargeCfgLine day, bool isBought)
    {
        // The sparkles loop, so without this each selection would lay another one over the same
        // cells.
        _sparkles.ForEach(static sfx => SfxManager.StopSfx(sfx));
        _sparkles.Clear();
        var pairs = day.RewardList ?? [];
        for (var i = 0; i < Things.Length; i++)
        {
            var item = root.Find(Things[i])!;
            // The list is flat, an id followed by its count, and must hold whole pairs. With [101,
            // 2, 205, 1] cells 0 and 1 are shown, and cell 2 is hidden because 4 < 4 fails. A null
            // list hides all three.
            item.SetActive(2 * i < pairs.Length);
            if (!item.ActiveSelf)
                continue;
            var (id, count) = (pairs[2 * i], pairs[2 * i + 1]);
            item.ShowThing("IconImage", id);
            Show(item, WorldHelper.GetElementOrNpcName(id), count, isBought);
        }
        root.SetSprite(Gems + "/IconImage", WorldHelper.GetGemIconUri(day.Gem));
        Show(root.Find(Gems)!, Lang.Get(TextId.Gems), day.Gem, isBought);
        root.SetText("Energy/Count", RewardCell.FormatCount(day.Energy));
    }

    private void Show(SceneObject item, string name, int count, bool isBought)
    {
        item.SetText("IconImage/CountText", RewardCell.FormatCount(count));
        item.SetText("Des", name);
        UIHelper.SetActive(item, "IconImage/CannotTouch", isBought);
        UIHelper.SetActive(item, "IconImage/Check", isBought);
        if (!isBought)
            _sparkles.Add(SfxManager.PlayParticleSfx(item.Find("Light"), ResDefine.SfxHome.EffDailychargeItem, true));
    }
}
