/*
 * Claims the new finds of one chain per call, that of the first find; finds in other chains keep
 * the errand due.
 */
using OrvoGame.Home;
using OrvoGame.Home.Chain;

namespace Tolvan.Play;

/// <summary>Takes the gems for new finds. The almanac opens at a chain that has some.</summary>
internal sealed class Almanac(Visit visit) : Errand(visit)
{
    public override bool IsDue => IsInFolder("Chain") && Finds.Count > 0;

    private static List<int> Finds => [.. HomeManager.GetChainInfo().GetListWithState(ChainUnlockState.New)];

    public override void Do()
    {
        var members = ChainSystem.GetChainOf(Finds[0])!.DetailList!;
        OpenFromFolder("Chain");
        // Row counts within the whole chain, because Index comes before Where: if only the third
        // member is new, row is 2.
        foreach (var (row, id) in members.Index().Where(static member => Finds.Contains(member.Item)))
        {
            Visit.ScrollTo($"ChainDetailItem{row}/Content");
            Claim(Deed.AlmanacFind, $"ChainDetailItem{row}/Content", () => !Finds.Contains(id));
        }
    }
}
