namespace Tolvan.Economy;

/// <summary>Where a player stands in the evening.</summary>
public sealed record Day(
    int Number, long Eggs, int Light, int Areas, int GreenTiles, int FullTiles, double Blessing, double Needed,
    int Coins, int CoinRoom, int Wood, int WoodRoom, int Gems, int Levels, int Stars, int Missions, string OpenMissions, int Merges, int News)
{
    public const string Header =
        "day  eggs  light areas tiles:green full   blessing:made needed    coins  of      wood   of    gems levels stars missions merges news  open missions";

    public override string ToString() =>
        $"{Number,3} {Eggs,5} {Light,6} {Areas,5} {GreenTiles,11} {FullTiles,4} {Blessing,15:0} {Needed,6:0} {Coins,8} {CoinRoom,7} {Wood,7} {WoodRoom,7} {Gems,5} {Levels,6} {Stars,5} {Missions,8} {Merges,6} {News,4}  {OpenMissions}";
}
