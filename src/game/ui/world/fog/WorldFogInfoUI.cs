/*
 * Compares the player's dragon power with what an area wants, and shows either what is missing or
 * that it is enough. The figures are read once at opening and handed to ShowPower, so a change of
 * power while the window is open isn't followed. The window leaves by OnBack, or by the shop
 * button, which jumps to the egg tab first.
 */
using OrvoFramework.Game;
using OrvoGame.Data.Instruction;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.World.Fog;

namespace OrvoGame.UI.World;

/// <summary>Tells how much dragon power an area still wants, and how to get it.</summary>
public sealed class WorldFogInfoUI() : DialogUI(UIDepthMode.Top, 2)
{
    private const string PowerBox = "Dialog/Content/Need/Right";

    private FogChunk _chunk = null!;

    public SceneObject? GetLeftGuideTrans() => FindChild("Dialog/Content/Need/Left");

    public SceneObject? GetRightGuideTrans() => FindChild(PowerBox);

    public override void OnBack()
    {
        Analyzer.DlgFog.ClickClose(_chunk.GetRealFogValue());
        base.OnBack();
    }

    protected override void OnOpen(object?[] paramsList)
    {
        _chunk = (FogChunk)paramsList[0]!;
        var (have, need) = (HomeManager.GetDragonPower(), _chunk.GetUnlockDragon());
        this.AddButton("Dialog/CloseButton", OnBack);
        this.AddButton("Dialog/Bottom/Shop", OnShopClick);
        ShowPower(have, need);
        Analyzer.DlgFog.ShowFrom(_chunk.GetFogValue(), "common");
        Analyzer.DlgFog.Show(_chunk.GetFogValue(), HomeManager.GetStarCount(), 0, have, need);
    }

    private void ShowPower(int have, int need)
    {
        var isMissing = have < need;
        // The shop is offered only to a player who lacks power, and only if the shop may be shown.
        var hasShop = isMissing && InstructionDataManager.Instance.IsShopShow();
        // An area that asks for nothing has no power box. With a need of 0 isMissing is false, so
        // the bar isn't divided by it either.
        SetActive(PowerBox, need > 0);
        SetActive(PowerBox + "/Check", !isMissing);
        SetActive("Dialog/Content/Des/Line2", isMissing);
        SetActive("Dialog/Bottom", hasShop);
        this.SetBar(PowerBox + "/Slider", isMissing ? (float)have / need : 1);
        var count = GetComponent<Label>(PowerBox + "/LastCount")!;
        // With 30 of 100 the text names 70 as missing and the bar stands at 0.3. With 120 of 100
        // it reads 100/100; the surplus isn't shown.
        count.Text = isMissing ? Lang.Get(TextId.LightMissing, MiscHelper.FormatNumber(need - have)) : $"{need}/{need}";
        if (!isMissing)
            count.Color = new Color(0, 1, 0);
    }

    private void OnShopClick()
    {
        MissionGuideHelper.JumpToTarget(MissionGuideHelper.EggTab, "fog");
        Analyzer.DlgFog.ClickTip(_chunk.GetRealFogValue(), "shop");
        // Closes without OnBack, so leaving for the shop isn't counted as a click on close.
        UIQueueHelper.Close(this);
    }
}
