namespace ADSDKv3;

/// <summary>Where the ad library takes its configuration from.</summary>
public sealed record LoadStrategy(int Code, string Msg)
{
    public static readonly LoadStrategy LocalThenOnline = new(1, "update_first");
    public static readonly LoadStrategy OnLine = new(2, "remote_first");
    public static readonly LoadStrategy Local = new(3, "load_first");

    public int ToFlag() => 1 << (Code - 1);
}
