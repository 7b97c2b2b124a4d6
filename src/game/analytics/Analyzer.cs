namespace OrvoGame;

/// <summary>Every event that the analytics hear of: a class for each name, a method for each key.</summary>
public static partial class Analyzer
{
    private static void Send(string name, string key, string value = "null") => GameSDKManager.SendEvent(name, key, value);
}
