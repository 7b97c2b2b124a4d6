/*
 * Shows the star count and the dragon power as two badges that explain themselves on a click. Both
 * numbers come from HomeManager, on opening and again at each KeyStateChangedEvent. The window
 * stays hidden until the state of at least one mission slot is set; OnShow checks this, and an
 * OpenMission instruction runs the check again.
 */
using OrvoFramework.Game;
using OrvoGame.Data.Instruction;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Player;

namespace OrvoGame.UI.Home.Mission;

/// <summary>The player's stars and light; they appear with the first mission.</summary>
public sealed class MissionKeyUI() : BaseUI(UIDepthMode.Normal, 5)
{
    private static string Stars => MiscHelper.FormatNumber(HomeManager.GetStarCount());

    protected override void OnOpen(object?[] paramsList)
    {
        this.SetText("Star/Text", Stars);
        this.SetText("Dragon/Text", MiscHelper.FormatNumber(HomeManager.GetDragonPower()));
        // Stars is read at the click, so the explanation gives the number of that moment.
        this.AddButton("Star", static () => Explain(TextId.Stars, Lang.Get(TextId.StarsExplained, Stars)));
        this.AddButton("Dragon", static () => Explain(TextId.Light, Lang.Get(TextId.LightExplained)));
        Listen<InstructionEvent>(OnInstruction);
        Listen<KeyStateChangedEvent>(OnKeyStateChanged);
    }

    /// <summary>
    /// The states are numbered from 0 to 2, one less than the slots they belong to.
    /// </summary>
    protected override void OnShow() =>
        SetActive(Enumerable.Range(0, MissionUI.SlotCount).Any(InstructionDataManager.Instance.GetMissionState));

    private static void Explain(int titleID, string text) =>
        MessageBoxHelper.ShowOkStringBox(Lang.Get(titleID), text, TextId.ExplanationOK);

    private void OnInstruction(InstructionEvent evt)
    {
        if (evt.ActionType == InstructionActionType.OpenMission)
            OnShow();
    }

    private void OnKeyStateChanged()
    {
        ShowChange("Star", Stars);
        ShowChange("Dragon", MiscHelper.FormatNumber(HomeManager.GetDragonPower()));
    }

    private void ShowChange(string badge, string text)
    {
        // Compares the formatted texts, so a change too small to alter the text doesn't animate
        // the badge.
        if (GetComponent<Label>($"{badge}/Text")!.Text == text)
            return;
        this.SetText($"{badge}/Text", text);
        MiscHelper.PlayButtonClickActor(FindChild($"{badge}/Icon")!);
    }
}
