/*
 * Lists what a ruin needs and what mending it brings, with one button that does it all. The rows
 * come from WorldElementUpItem.ShowNeed and only display, since nothing is handed in piece by
 * piece. Whether the ruin can be mended is read once, on opening, and sets the look and the lock
 * of the button.
 */
using OrvoFramework.Game;
using OrvoGame.Config;
using OrvoGame.Config.World;
using OrvoGame.Helper;
using OrvoGame.World.Build.Item;
using OrvoGame.World.Element;
using Resource;

namespace OrvoGame.UI.World;

/// <summary>What a ruin misses and what it gives. It takes all of it at once, and neither coins nor gems.</summary>
public sealed class WorldMendUI() : DialogUI(UIDepthMode.Top, 5)
{
    private const string Gifts = "Dialog/Gifts/List";

    private BuildUpgradeItem _item = null!;

    public override void OnBack()
    {
        Analyzer.DlgElementUpdate.ClickClose(_item.ElementID);
        base.OnBack();
    }

    protected override void OnOpen(object?[] paramsList)
    {
        _item = (BuildUpgradeItem)paramsList[0]!;
        this.SetText("Dialog/Tittle/NameText", WorldHelper.GetElementName(_item.ElementID));
        this.SetText("Dialog/DescText", Lang.Get(_item.GetBuild().Cfg.DescribeID));
        foreach (var need in _item.Needs)
        {
            var row = FindChild("Dialog/Needs").AddCell(ResDefine.UiWorld.WorldElementUpItem);
            // Counts what is there, not what is absent: a need of 5 with 2 absent shows 3.
            WorldElementUpItem.ShowNeed(row, need, need.Count - _item.GetAbsentCount(need));
            // Has to come after ShowNeed, which turns the button on for an unfinished need.
            row.Find("Button")!.SetActive(false);
        }
        ShowGifts(_item.Row);
        this.SetButtonLook("Dialog/MendButton", _item.CanMend ? ButtonLook.Green : ButtonLook.Grey);
        GetComponent<Button>("Dialog/MendButton")!.Interactable = _item.CanMend;
        this.AddButton("Dialog/MendButton", Mend);
        this.AddButton("Dialog/CloseButton", OnBack);
        Analyzer.DlgElementUpdate.Show(_item.ElementID, _item.GetProgress());
    }

    /// <summary>What it becomes is one of them, unless that asks for more. A single one is named.</summary>
    private void ShowGifts(ElementUpCfg row)
    {
        var gives = row.RewardCount > 0;
        // Without a reward the next thing is always shown, so the list is never empty. With one,
        // it is left out if it is again of kind ElementUp.
        var stays = !gives || ConfigManager.Element[row.NextID]?.Kind != ElementKind.ElementUp;
        if (gives)
            AddGift(row.RewardID, row.RewardCount);
        if (stays)
            AddGift(row.NextID, 1);
        // At least one of the two is true, so they differ just when there is a single gift: a
        // reward beside a finished building gets no name, either of them alone does.
        if (gives != stays)
            this.SetText("Dialog/Gifts/NameText", WorldHelper.GetElementOrNpcName(gives ? row.RewardID : row.NextID));
    }

    private void AddGift(int id, int count)
    {
        var cell = FindChild(Gifts).AddCell(ResDefine.UiWorld.WorldMendItem);
        cell.ShowThing("Icon", id);
        cell.SetText("Count", count > 1 ? RewardCell.FormatCount(count) : "");
    }

    private void Mend()
    {
        AudioManager.PlaySound(Configure.Audio.World.ElementUpUri);
        UIQueueHelper.Close(this);
        _item.Mend();
    }
}
