namespace OrvoFramework.Interface;

/// <summary>The game as the framework drives it.</summary>
public interface ILogic : ITick
{
    bool Startup();

    void Shutdown();
}
