/*
 * Finds nothing, whatever the bundle, name or type.
 */
namespace Tolvan.Engine;

internal sealed class NoAssets : IAssetFinder
{
    public Asset? Find(string bundle, string name, Type type) => null;
}
