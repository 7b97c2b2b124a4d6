namespace Tolvan.Engine;

/// <summary>The link that the player has opened the game with, until somebody has dealt with it.</summary>
public sealed class LaunchLink
{
    private readonly Dictionary<string, string> _parameters = [];

    /// <param name="arguments">Of the program; the first address among them counts.</param>
    public LaunchLink(params ReadOnlySpan<string> arguments) => Read(arguments);

    /// <summary>Another one has come while the game runs.</summary>
    public event Action? Arrived;

    /// <summary>Like "/link"; empty without a link.</summary>
    public string Path { get; private set; } = "";

    /// <summary>Empty when the link has none of that name.</summary>
    public string Parameter(string name) => _parameters.GetValueOrDefault(name, "");

    /// <param name="arguments">Of a later start; without an address among them nothing changes.</param>
    public void Receive(params ReadOnlySpan<string> arguments)
    {
        if (Read(arguments))
            Guard.Raise(Arrived);
    }

    public void Clear()
    {
        Path = "";
        _parameters.Clear();
    }

    private bool Read(ReadOnlySpan<string> arguments)
    {
        foreach (var argument in arguments)
            if (argument.Contains("://") && Links.Parse(argument) is { } address)
            {
                Clear();
                Read(address);
                return true;
            }

        return false;
    }

    private void Read(Uri address)
    {
        Path = address.AbsolutePath;
        foreach (var pair in address.Query.TrimStart('?').Split('&'))
        {
            var (name, value) = pair.Split('=', 2) is [var left, var right] ? (left, right) : (pair, "");
            _parameters.TryAdd(Uri.UnescapeDataString(name), Uri.UnescapeDataString(value.Replace('+', ' ')));
        }
    }
}
