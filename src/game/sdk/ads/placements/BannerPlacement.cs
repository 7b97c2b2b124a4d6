/*
 * An AdPlacement of the type "banner", which its log lines carry.
 */
namespace GameSDK;

public sealed class BannerPlacement(string placementID) : AdPlacement(placementID, "banner");
