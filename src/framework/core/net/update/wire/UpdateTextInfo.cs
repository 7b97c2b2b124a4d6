namespace OrvoFramework.AppUpdate;

public sealed class UpdateTextInfo
{
    public Dictionary<string, string> Texts { get; } = [];

    public string this[string key]
    {
        get => Texts.GetValueOrDefault(key, "");
        set => Texts[key] = value;
    }
}
