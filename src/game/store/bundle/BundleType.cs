namespace OrvoGame.Player.Bundle;

/// <summary>Who offers a bundle.</summary>
public enum BundleType : byte
{
    /// <summary>A box on the map.</summary>
    Normal,
    FirstPurchase,
    SeasonBundle,
}
