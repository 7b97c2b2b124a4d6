/*
 * Shows the player's wood, coins and gems, and opens further windows when they are tapped. Opening
 * builds the cells, which then do their work on each tick, so the position and flight methods can
 * be used only after that. A tap on wood or coins queues ResourceInfoUI with the type as its
 * parameter. The plus on the gems follows the IAP capacity: it is read at opening, and an
 * InstructionEvent switches the plus on later.
 */
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Data.Instruction;
using OrvoGame.Helper;
using OrvoGame.Player;
using OrvoGame.Player.Currency;

namespace OrvoGame.UI;

/// <summary>Wood, coins and gems at the top of the screen. Reached through <see cref="CurrencyHelper"/>.</summary>
public sealed class CurrencyUI() : BaseUI(UIDepthMode.Top, 0)
{
    private const string StoreEntry = "Gem/AddImage";

    private CurrencyCells _cells = null!;

    public enum CurrencyBarMode
    {
        Gem,
        All,
    }

    public static bool IsIAPShow() =>
        InstructionDataManager.Instance.GetCapacityState(InstructionActionType.OpenIAPEntry);

    public void ChangeBarMode(CurrencyBarMode mode)
    {
        SetActive("Wood", mode == CurrencyBarMode.All);
        SetActive("Coin", mode == CurrencyBarMode.All);
        PlaceGems(mode == CurrencyBarMode.All ? 0.5f : 1);
    }

    public Vector2 GetResIconWorldPos(CurrencyType curType) => _cells[curType].Icon.Position.AsVector2();

    public Vector2 GetResIconScreenPos(CurrencyType curType) =>
        UIHelper.WorldPosToScreenPos(_cells[curType].Icon.Position);

    public void PlayFlyAnimation(CurrencyType curType, int value, Vector2 beginPos) =>
        _cells[curType].PlayFlyAnimation(beginPos, value);

    protected override void OnOpen(object?[] paramsList)
    {
        _cells = new CurrencyCells(this, UITransform);
        // The same lift that a CurrencyItem gives its icon.
        UIHelper.AddCanvasLayer(FindChild(StoreEntry), UICanvas.SortingOrder + CurrencyItem.IconLift);
        SetActive(StoreEntry, IsIAPShow());
        this.AddButton("Coin", static () => UIQueueHelper.Enqueue<ResourceInfoUI>(CurrencyType.Coin));
        this.AddButton("Wood", static () => UIQueueHelper.Enqueue<ResourceInfoUI>(CurrencyType.Wood));
        this.AddButton("Gem", OnGemClick);
        Listen<InstructionEvent>(OnInstruction);
    }

    protected override void OnTick(float deltaTime) => _cells.Tick(deltaTime);

    private static void OnGemClick()
    {
        // The gems can be tapped before the entry is open, so the capacity is asked again at each
        // tap.
        if (!IsIAPShow())
        {
            MessageBoxHelper.ShowOkBox(TextId.NotOpenYet, TextId.OpensAfterLevels, TextId.MessageOK);
            return;
        }

        Analyzer.ScrCommon.ClickCharge(PlayerManager.GetChargeTotalPrice());
        MiscHelper.OpenIapUi(WorldHelper.GetWorldName());
    }

    /// <summary>Alone they keep to the corner: the middle of a wide window belongs to the map.</summary>
    private void PlaceGems(float anchor)
    {
        var gems = FindChild("Gem")!.Rect!;
        // Must come before the anchor changes, as it needs the old one. From 0.5 to 1 the place
        // shifts by -0.5 window widths, which cancels the anchor's move at that width; the same
        // mode twice shifts by 0.
        gems.AnchoredPosition += new Vector2((gems.AnchorMin.X - anchor) * Configure.WindowWidth, 0);
        gems.AnchorMin = gems.AnchorMax = gems.AnchorMin with { X = anchor };
    }

    private void OnInstruction(InstructionEvent message)
    {
        // Once the plus is active, a repeated message ends here and the debut is not played again.
        if (message.ActionType != InstructionActionType.OpenIAPEntry
            || FindChild(StoreEntry) is not { ActiveSelf: false } plus)
            return;
        plus.SetActive(true);
        Debut.Play(plus);
    }
}
