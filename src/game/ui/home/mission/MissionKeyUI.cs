using OrvoFramework.Extend;
using OrvoFramework.Game;
using OrvoGame.Data.Instruction;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.World;

namespace OrvoGame.UI.Home.Mission;

/// <summary>The player's stars and light; they appear with the first mission.</summary>
public sealed class MissionKeyUI() : BaseUI(UIDepthMode.Normal, 5)
{
    private static string Stars => MiscHelper.FormatNumber(HomeManager.GetStarCount());

    protected override void OnOpen(object?[] paramsList)
    {
        this.SetText("Star/Text", Stars);
        this.SetText("Dragon/Text", MiscHelper.FormatNumber(HomeManager.GetDragonPower()));
        this.AddButton("Star", static () => Explain(TextId.Stars, Lang.Get(TextId.StarsExplained, Stars)));
        this.AddButton("Dragon", ExplainLight);
        Listen<InstructionEvent>(OnInstruction);
        Listen<KeyStateChangedEvent>(OnKeyStateChanged);
        Listen<LoadWorldEvent>(CountReadyAreas);
        Listen<UnlockFogChunkBeginEvent>(CountReadyAreas);
        Listen<UnlockFogChunkEndEvent>(CountReadyAreas);
        CountReadyAreas();
    }

    protected override void OnShow() =>
        SetActive(Enumerable.Range(0, MissionUI.SlotCount).Any(InstructionDataManager.Instance.GetMissionState));

    private static void Explain(int titleID, string text) =>
        MessageBoxHelper.ShowOkStringBox(Lang.Get(titleID), text, TextId.ExplanationOK);

    /// <summary>What light is for, and the way to the area that comes next.</summary>
    private static void ExplainLight()
    {
        if (HomeManager.GetNextFogChunk() is not { } next)
        {
            Explain(TextId.Light, Lang.Get(TextId.LightExplained));
            return;
        }
        var need = next.GetUnlockDragon();
        var news = next.CanUnlock()
            ? Lang.Get(TextId.MistIsTrembling)
            : Lang.Get(TextId.MistYieldsAt).Format(
                MiscHelper.FormatNumber(need), MiscHelper.FormatNumber(need - HomeManager.GetDragonPower()));
        MessageBoxHelper.ShowStringBox(
            Lang.Get(TextId.Light), $"{Lang.Get(TextId.LightExplained)}\n\n{news}", Lang.Get(TextId.ShowMe),
            static _ => MissionGuideHelper.JumpToTarget(MissionGuideHelper.FogTarget, "light"));
    }

    private void CountReadyAreas() => FindChild("Dragon").SetRedDot(HomeManager.CountReadyFogChunks());

    private void OnInstruction(InstructionEvent evt)
    {
        if (evt.ActionType == InstructionActionType.OpenMission)
            OnShow();
    }

    private void OnKeyStateChanged()
    {
        ShowChange("Star", Stars);
        ShowChange("Dragon", MiscHelper.FormatNumber(HomeManager.GetDragonPower()));
        CountReadyAreas();
    }

    private void ShowChange(string badge, string text)
    {
        if (GetComponent<Label>($"{badge}/Text")!.Text == text)
            return;
        this.SetText($"{badge}/Text", text);
        MiscHelper.PlayButtonClickActor(FindChild($"{badge}/Icon")!);
    }
}
