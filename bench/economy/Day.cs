namespace Tolvan.Economy;

/// <summary>One day of a player: eggs, coins and wood found, merges made, and where things stand in the evening.</summary>
public sealed record Day(
    int Number, long Eggs, long Coins, long Wood, long Merges,
    int Light, int Areas, double Blessing, double Needed, int Levels, int Missions, int QuietDays)
{
    public const string Header = "day   eggs  coins   wood merges  light areas  blessing of needed levels missions";

    /// <summary>Nothing left to merge, or day after day no new land, thing, level or mission.</summary>
    public bool IsStuck => Merges == 0 || QuietDays > 3;

    public override string ToString() =>
        $"{Number,3} {Eggs,6} {Coins,6} {Wood,6} {Merges,6} {Light,6} {Areas,5} {Blessing,9:0} {Needed,9:0} {Levels,6} {Missions,8}"
        + (IsStuck ? "  STUCK" : QuietDays > 0 ? "  quiet" : "");
}
