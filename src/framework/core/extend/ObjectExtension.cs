/*
 * Reads an object's public members by reflection and writes them as query text. GetQueryString
 * filters the members with predicate, turns each into a pair with preValue and joins the pairs;
 * the defaults skip null values and take names from JsonPropertyName. Values go through GetValue,
 * which calls itself for the contents of lists and maps.
 */
using System.Collections;
using System.Globalization;
using System.Reflection;
using System.Text.Json.Serialization;

namespace OrvoFramework.Extend;

/// <summary>Turns a request record into the query of an address. Whoever sends the address escapes it.</summary>
public static class ObjectExtension
{
    /// <summary>Pairs like "id"=7, joined with "&amp;"; by default every public property that has a value.</summary>
    public static string GetQueryString(
        this object obj,
        bool onlyProperties = true,
        bool sortParams = true,
        Func<MemberInfo, bool>? predicate = null,
        Func<MemberInfo, string>? preValue = null)
    {
        // A caller's predicate replaces the null check rather than adding to it; a null value it
        // lets through is written as empty text.
        predicate ??= GetDefaultPredicate(obj);
        preValue ??= GetDefaultPreValue(obj);
        var properties = obj.GetType().GetProperties().Where(predicate).Select(preValue);
        // Ordinal order doesn't depend on the machine's culture, so equal objects give equal
        // queries.
        if (sortParams)
            properties = properties.Order(StringComparer.Ordinal);
        var query = string.Join('&', properties);
        // Fields follow the properties and aren't sorted, whatever sortParams says.
        return onlyProperties
            ? query
            : $"{query}&{string.Join('&', obj.GetType().GetFields().Where(predicate).Select(preValue))}";
    }

    public static Func<MemberInfo, bool> GetDefaultPredicate(object obj) => member => Read(obj, member) != null;

    /// <summary>
    /// A property Id with the JSON name id and the value 7 gives "id"=7; without the attribute it
    /// gives "Id"=7.
    /// </summary>
    public static Func<MemberInfo, string> GetDefaultPreValue(object obj) => member =>
    {
        var key = member.GetFirstAttribute<JsonPropertyNameAttribute>(true)?.Name ?? member.Name;
        return $"\"{key}\"={GetBufferValue(obj, member)}";
    };

    public static string GetBufferValue(object obj, MemberInfo member) => GetValue(Read(obj, member));

    /// <summary>Lists as [1,2], maps as {a:1,b:2}.</summary>
    public static string GetValue(object? value) => value switch
    {
        IDictionary map => "{" + string.Join(',', map.Keys.Cast<object>().Select(key => GetPair(key, map[key]))) + "}",
        IList list => "[" + string.Join(',', list.Cast<object?>().Select(GetValue)) + "]",
        _ => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "",
    };

    private static string GetPair(object key, object? value) => $"{GetValue(key)}:{GetValue(value)}";

    /// <summary>
    /// Other kinds of member read as null, so the default predicate drops them.
    /// </summary>
    private static object? Read(object obj, MemberInfo member) => member switch
    {
        PropertyInfo property => property.GetValue(obj),
        FieldInfo field => field.GetValue(obj),
        _ => null,
    };
}
