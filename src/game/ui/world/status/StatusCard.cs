using OrvoGame.Config;
using OrvoGame.Helper;
using OrvoGame.World;
using OrvoGame.World.Element;
using OrvoGame.World.LootOrb;
using OrvoGame.World.Npc;
using OrvoGame.World.Stone;

namespace OrvoGame.UI.World;

/// <summary>What the status panel tells about something on the map.</summary>
/// <param name="ID">Of the element or worker; of an orb, that of its name.</param>
/// <param name="SalePrice">-1 when it can't be sold.</param>
/// <param name="CanBeSent">A tap on free land moves it there.</param>
/// <param name="IsAtHome">Its ground makes it give more.</param>
/// <param name="Longing">The ground of this map on which it would give more.</param>
/// <param name="IsRooted">Outside the camp it is part of the puzzle, which the bin doesn't solve.</param>
internal sealed record StatusCard(
    WorldBaseEntity Entity, int ID, string Name, string Description, int SalePrice, int ChainID, int[] Hints,
    bool CanBeSent = false, bool IsAtHome = false, StoneKind Longing = StoneKind.None,
    bool IsRooted = false)
{
    public static StatusCard? Of(ElementMainEntity? element) =>
        element is not null && ConfigManager.Element[element.ElementID] is { } line
            ? new StatusCard(
                element, line.ID, WithLevel(line.NameID, line.Level),
                Lang.Get(IsResting(element) ? TextId.AllGone : line.DescribeID), line.SalePrice, line.ChainID,
                IsResting(element) ? [] : line.HintIDArray ?? [], element.CanBeSent, element.Fission?.IsAtHome == true,
                element.Fission?.Longing ?? StoneKind.None,
                !element.IsState(ElementState.Moved))
            : null;

    public static StatusCard? Of(BaseNpc? npc) =>
        npc is not null && ConfigManager.Npc[npc.NpcID] is { } line
            ? new StatusCard(
                npc, line.ID, WithLevel(line.RaceNameID, line.Level), Stamina(npc), line.SalePrice, line.ChainID, [])
            : null;

    public static StatusCard? Of(LootOrbEntity? orb) =>
        orb is not null
            ? new StatusCard(
                orb, orb.Info.NameID, Lang.Get(TextId.GiftBubble), Lang.Get(TextId.GiftBubbleExplained),
                WorldLootOrbDataHandler.GetLootOrbSalePrice(orb.Info), 0, [])
            : null;

    private static bool IsResting(ElementMainEntity element) => element.Fission?.GetClick()?.IsResting == true;

    /// <summary>Only the camp tires them. A newborn has more strength than it ever will again.</summary>
    private static string Stamina(BaseNpc npc) => WorldHelper.IsCampWorld()
        ? Lang.Get(TextId.StaminaOf, $"{npc.CurEndurance}/{Math.Max(npc.CurEndurance, npc.MaxEndurance)}")
        : Lang.Get(TextId.NeverTired);

    private static string WithLevel(int nameID, int level) =>
        level < 1 ? Lang.Get(nameID) : $"{Lang.Get(nameID)} - {RewardCell.FormatLevel(level)}";
}
