/*
 * An AdPlacement of the type "interstitial", which its log lines carry.
 */
namespace GameSDK;

public sealed class InterstitialPlacement(string placementID) : AdPlacement(placementID, "interstitial");
