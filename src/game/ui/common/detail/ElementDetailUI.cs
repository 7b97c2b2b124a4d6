/*
 * Fills one of three panels of a dialog, for an element, a worker or a talent. OnOpen tells by the
 * types in paramsList whether it got finished texts or an id, and ShowByID looks an id up in the
 * config tables. Both ways end in ShowPanel, which switches the panel on and sets the title and
 * picture they share.
 */
using OrvoFramework.Game;
using OrvoGame.Config;
using OrvoGame.Helper;
using OrvoGame.Player.Talent;

namespace OrvoGame.UI;

/// <summary>
/// A closer look at an element, a worker or a talent. Opened with its id and, for a talent, its value; or with a title,
/// an icon, a level and a description.
/// </summary>
public sealed class ElementDetailUI() : DialogUI(UIDepthMode.Top, 20)
{
    private const string ElementPanel = "Dialog/Element";
    private const string NpcPanel = "Dialog/Npc";
    private const string TalentPanel = "Dialog/Talent";

    protected override void OnOpen(object?[] paramsList)
    {
        // The types must match exactly and in this order; a null title or description fails the
        // match. The icon may be anything, and becomes null when it is not an AssetUri.
        if (paramsList is [string title, var icon, int level, string description, ..])
            ShowElement(title, icon as AssetUri, level, description);
        else if (paramsList is [int id, ..])
            ShowByID(id, paramsList is [_, int value, ..] ? value : 0);
        this.AddButton("Dialog/CloseButton", OnBack);
    }

    /// <summary>
    /// A level below 1 stands for none and leaves the text empty.
    /// </summary>
    private static string FormatLevel(int level) => level < 1 ? "" : RewardCell.FormatLevel(level);

    /// <summary>
    /// The value is used for a talent alone, and is 0 when no int followed the id.
    /// </summary>
    private void ShowByID(int id, int value)
    {
        // The tables are asked in turn, so an id found in two of them shows as the element first,
        // then the worker. An unknown id switches no panel on.
        if (ConfigManager.Element[id] is { } element)
        {
            ShowElement(
                Lang.Get(element.NameID), WorldHelper.GetElementIconUri(id), element.Level,
                Lang.Get(element.DescribeID));
        }
        else if (ConfigManager.Npc[id] is { } npc)
        {
            ShowPanel(NpcPanel, Lang.Get(npc.RaceNameID), WorldHelper.GetNpcIconUri(id));
            this.SetText(NpcPanel + "/LevelText", FormatLevel(npc.Level));
            this.SetText(NpcPanel + "/EnduranceText", npc.Endurance.ToString());
            this.SetText(NpcPanel + "/PowerText", MiscHelper.FormatNumber(npc.DragonPower));
        }
        else if (ConfigManager.Talent[id] is { } talent)
        {
            ShowPanel(TalentPanel, Lang.Get(talent.NameID), WorldHelper.GetTalentIconUri(id));
            this.SetText(TalentPanel + "/ValueText", TalentHelper.GetTalentValueString((TalentType)id, value));
            this.SetText(TalentPanel + "/DescriptionText", Lang.Get(talent.DescID));
        }
    }

    private void ShowElement(string title, AssetUri? icon, int level, string description)
    {
        ShowPanel(ElementPanel, title, icon);
        this.SetText(ElementPanel + "/LevelText", FormatLevel(level));
        this.SetText(ElementPanel + "/DescriptionText", description);
    }

    private void ShowPanel(string panel, string title, AssetUri? icon)
    {
        // Nothing here hides another panel.
        SetActive(panel, true);
        this.SetText("Dialog/Title/Text", title);
        this.SetSprite(panel + "/Image", icon);
    }
}
