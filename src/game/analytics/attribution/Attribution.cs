/*
 * Mirrors attribution events to Facebook and AppsFlyer through GameSDKManager, with one call per
 * service for each event. Checkout and Purchase share Charge, which looks the currency code up
 * once so that both services get the same one.
 */
using OrvoGame.Player;

namespace OrvoGame;

/// <summary>The two attribution services hear the same, each in its own words.</summary>
internal static class Attribution
{
    /// <summary>An event that both services know by themselves.</summary>
    public static void Standard((string Name, string Key) facebook, (string Name, string Key) appsFlyer, string value)
    {
        // The 0 takes the place that Custom fills with valueToSum; here the value travels only as
        // a named parameter.
        GameSDKManager.SendEventAEO_Fb(facebook.Name, 0, new() { [facebook.Key] = value });
        GameSDKManager.SendEventAEO_Af(appsFlyer.Name, new() { [appsFlyer.Key] = value });
    }

    /// <summary>
    /// valueToSum reaches only Facebook; AppsFlyer gets the bare name.
    /// </summary>
    public static void Custom(string name, double valueToSum = 0)
    {
        GameSDKManager.SendEventAEO_Af(name);
        GameSDKManager.SendEventAEO_Fb(name, valueToSum);
    }

    public static void Checkout(int id, decimal price) =>
        Charge("af_initiated_checkout", [], "fb_mobile_initiated_checkout", id, price);

    public static void Purchase(int id, decimal price) =>
        Charge("af_purchase", new() { ["af_revenue"] = (float)price }, "fb_mobile_purchase", id, price);

    /// <summary>
    /// Adds to the dictionary it is given, so each caller must pass a fresh one. Id 7 goes to
    /// AppsFlyer as the number 7 and to Facebook as the text "7".
    /// </summary>
    private static void Charge(
        string appsFlyer, Dictionary<string, object> values, string facebook, int id, decimal price)
    {
        var code = PlayerManager.IAPSys.GetProducePriceCode(id);
        values["af_content_id"] = id;
        values["af_currency"] = code;
        GameSDKManager.SendEventAEO_Af(appsFlyer, values);
        GameSDKManager.SendEventAEO_Fb(
            facebook, (double)price, new() { ["fb_content_id"] = $"{id}", ["fb_currency"] = code });
    }
}
