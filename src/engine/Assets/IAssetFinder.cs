namespace Tolvan.Engine;

/// <summary>Answers with assets of loaded bundles; names match without regard to case.</summary>
public interface IAssetFinder
{
    Asset? Find(string bundle, string name, Type type);
}
