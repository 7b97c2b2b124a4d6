/*
 * QuarnAdAndroid sends these as numbers, BOTTOM as 0 and TOP as 1, so their order matters.
 */
namespace ADSDKv3;

public enum BannerPosition
{
    BOTTOM,
    TOP,
}
