/*
 * Gives the analytics services one bit each, so they can be combined.
 */
namespace NativeAnalytics;

[Flags]
public enum AnalyticsPlatform
{
    None = 0,
    AppsFlyer = 1,
    Facebook = 2,
    Firebase = 4,
    All = AppsFlyer | Facebook | Firebase,
}
