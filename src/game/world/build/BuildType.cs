/*
 * Names the kinds of building, whose numbers index BuildSystem's container array.
 */
namespace OrvoGame.World.Build;

public enum BuildType : byte
{
    Site,
    House,
    Wood,
    Coin,
    Jar,
    Upgrade,
}
