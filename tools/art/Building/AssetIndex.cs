using System.Security.Cryptography;
using System.Text;
using Tolvan.Engine;

namespace Tolvan.Content.Building;

/// <summary>Where the pictures, fonts and materials are that templates name.</summary>
internal sealed class AssetIndex
{
    private readonly Dictionary<(string Type, string Name), List<string>> _homes = [];

    public AssetIndex(IEnumerable<BundleRecord> bundles)
    {
        var names = new StringBuilder();
        foreach (var bundle in bundles)
            foreach (var asset in bundle.Assets)
            {
                names.Append(bundle.Name).Append('(').Append(asset.Name).Append(')');
                var key = (asset.Type, asset.Name.ToLowerInvariant());
                if (!_homes.TryGetValue(key, out var homes))
                    _homes.Add(key, homes = []);
                homes.Insert(asset.IsBorrowed ? homes.Count : 0, bundle.Name);
            }
        Stamp = Convert.ToHexString(MD5.HashData(Encoding.UTF8.GetBytes(names.ToString())));
    }

    /// <summary>Changes with any name.</summary>
    public string Stamp { get; }

    public IEnumerable<string> NamesOf(Type type) =>
        _homes.Keys.Where(key => key.Type == type.Name).Select(key => key.Name);

    /// <summary>The asset of a short name; where several atlases show one picture, the one it was drawn for.</summary>
    public AssetKey? Find(Type type, string name) =>
        _homes.TryGetValue((type.Name, name.ToLowerInvariant()), out var homes) ? new AssetKey(homes[0], name) : null;
}
