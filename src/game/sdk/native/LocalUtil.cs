namespace GameSDK;

/// <summary>Where the device's locale is not to be told: each answers with its argument.</summary>
public static class LocalUtil
{
    public static string GetCountry(string defaultCountry) => defaultCountry;
}
