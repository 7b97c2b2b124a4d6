/*
 * Takes the A/B client's events, each a name with text values.
 */
namespace ABTest;

public interface IABTestEventListener
{
    void SendEvent(string key, Dictionary<string, string> bundle);
}
