namespace OrvoGame.DataHandler.World;

public enum WorldLootOrbStateCode : byte
{
    Success,
    ErrorID,
    NoPlace,
}
