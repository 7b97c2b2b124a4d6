namespace Tolvan.Engine;

/// <summary>A game server inside the program, for when no host is set. It opens no port.</summary>
public interface IServer
{
    /// <summary>What stands before its paths.</summary>
    string Address { get; }

    /// <summary>A new way to it, with cookies of its own.</summary>
    HttpMessageHandler Connect();
}
