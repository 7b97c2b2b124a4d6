namespace Tolvan.Engine;

/// <summary>
/// Something loaded from a bundle and shared by everyone who uses it. Its short class name is part of its key.
/// </summary>
public abstract class Asset(string name) : EngineObject
{
    public string Name { get; } = name;
}
