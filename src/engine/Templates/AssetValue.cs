/*
 * Turns an attribute's text into asset keys once, in the constructor, so that a badly written key
 * shows up while the plan is made. Apply then looks the assets up anew for each copy and sets the
 * property only when all of them are found.
 */
using System.Reflection;

namespace Tolvan.Engine;

/// <summary>What a template gives a property that takes an asset, or a list of assets set apart by blanks.</summary>
internal sealed class AssetValue
{
    private readonly PropertyInfo _property;
    private readonly Type _kind;
    private readonly AssetKey[] _keys;

    public AssetValue(PropertyInfo property, TemplateNode node, string name, string text)
    {
        _property = property;
        _kind = AssetKey.KindOf(property.PropertyType)!;
        // Only an array splits at blanks; for a single asset the whole text is one key.
        string[] words = property.PropertyType.IsArray
            ? text.Split(' ', StringSplitOptions.RemoveEmptyEntries)
            : [text];
        _keys = Array.ConvertAll(words, word => AssetKey.Parse(node, name, word));
    }

    public void Apply(Component component)
    {
        var found = Array.CreateInstance(_kind, _keys.Length);
        for (var i = 0; i < _keys.Length; i++)
            if (Host.Assets.Find(_keys[i].Bundle, _keys[i].Name, _kind) is { } asset)
                found.SetValue(asset, i);
            else
            {
                // One missing asset gives up the whole list, and the property keeps the value it
                // had.
                Log.Warning($"No {_kind.Name.ToLowerInvariant()} {_keys[i]} for {component.Object.Name}");
                return;
            }

        _property.SetValue(component, _property.PropertyType.IsArray ? found : found.GetValue(0));
    }
}
