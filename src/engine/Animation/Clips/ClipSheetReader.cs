/*
 * Builds a ClipSheet from the tree under root in two passes: first the part nodes, in file order,
 * then every other node as a clip whose tracks point at parts by index. Both passes share _parts,
 * and in a file without parts the second one adds to it as clips name objects. The list is never
 * cleared, so one reader serves one Read. Nodes that don't fit throw a TemplateException with
 * their source, while a sprite that can't be found is logged and left null.
 */
namespace Tolvan.Engine;

/// <summary>
/// Reads a clip file: parts with their joints, for skeletons only; then clips, each with the parts it moves and
/// its events. Without parts of its own the clips may name any object below their player.
/// </summary>
internal sealed class ClipSheetReader(TemplateNode root)
{
    /// <summary>
    /// One track is made per listed value, so "scale" drives both axes from one text. The keys also
    /// serve ReadTracks as the attributes a clip's part may have.
    /// </summary>
    private static readonly Dictionary<string, ClipValue[]> Values = new()
    {
        ["x"] = [ClipValue.X],
        ["y"] = [ClipValue.Y],
        ["angle"] = [ClipValue.Angle],
        ["scale"] = [ClipValue.ScaleX, ClipValue.ScaleY],
        ["scale-x"] = [ClipValue.ScaleX],
        ["scale-y"] = [ClipValue.ScaleY],
        ["alpha"] = [ClipValue.Alpha],
        ["shown"] = [ClipValue.Shown],
        ["sprite"] = [ClipValue.Sprite],
    };

    /// <summary>
    /// ClipTrack.Part and ClipPart.Parent are indices into this list, so entries may be appended
    /// but not moved or removed.
    /// </summary>
    private readonly List<ClipPart> _parts = [];
    /// <summary>
    /// Decides in PartOf whether an unknown name is an error or a new part.
    /// </summary>
    private bool _isSkeleton;

    public ClipSheet Read()
    {
        var parts = root.Children.FindAll(node => node.Type == "part");
        _isSkeleton = parts.Count > 0;
        foreach (var node in parts)
            _parts.Add(ReadPart(node, parts));
        // ConvertAll reads the clips at once. That must be over before _parts is copied below,
        // since clips may still add to it.
        var clips = root.Children.FindAll(node => node.Type != "part").ConvertAll(ReadClip);
        return new ClipSheet([.. _parts], [.. clips]);
    }

    private static ClipPart ReadPart(TemplateNode node, List<TemplateNode> parts)
    {
        CheckNames(node, "name", "on", "at", "sprite", "angle", "scale", "shown", "sway");
        // Looks among the nodes, not in _parts, so a part may hang on one that comes later in the
        // file. The index fits _parts too, as both keep the file's order. Of two equal names the
        // first wins; -1 means no parent.
        var parent = node["on"] is { } name ? parts.FindIndex(other => other["name"] == name) : -1;
        if (parent < 0 && node["on"] is not null)
            throw new TemplateException(node.Source, $"on=\"{node["on"]}\": there is no such part");
        return new ClipPart
        {
            Name = NameOf(node),
            Parent = parent,
            Joint = Value(node, "at", Vector2.Zero),
            Angle = Value(node, "angle", 0f),
            Scale = Value(node, "scale", Vector2.One),
            IsShown = Value(node, "shown", true),
            Sway = Value(node, "sway", 0f),
            Sprite = node["sprite"] is { } sprite ? FindSprite(node, sprite) : null,
        };
    }

    private Clip ReadClip(TemplateNode node)
    {
        if (node.Type != "clip")
            throw new TemplateException(node.Source, $"<part> or <clip> wanted, not <{node.Type}>");
        CheckNames(node, "name", "length", "loop", "anywhere", "every", "when");
        var length = Value(node, "length", 0f);
        // A missing length reads as 0 and so fails here together with zero and negative ones.
        if (length <= 0)
            throw new TemplateException(node.Source, "length=\"seconds\" wanted");
        // Every stays null when the attribute is absent, which keeps "not given" apart from a
        // spread of zero. Children other than events all go to ReadTracks, which refuses what is
        // no part.
        return new Clip
        {
            Name = NameOf(node),
            Length = length,
            IsLoop = Value(node, "loop", false),
            BeginsAnywhere = Value(node, "anywhere", false),
            Every = node["every"] is null ? null : Value(node, "every", default(Spread)),
            When = node["when"],
            Tracks =
                [.. node.Children.Where(child => child.Type != "event").SelectMany(child => ReadTracks(child, length))],
            Events = [.. node.Children.Where(child => child.Type == "event").Select(ReadEvent)],
        };
    }

    /// <summary>
    /// An event without "at" lies at 0, but one without a name throws.
    /// </summary>
    private static ClipEvent ReadEvent(TemplateNode node)
    {
        CheckNames(node, "name", "at");
        return new ClipEvent(Value(node, "at", 0f), NameOf(node));
    }

    private List<ClipTrack> ReadTracks(TemplateNode node, float length)
    {
        if (node.Type != "part")
            throw new TemplateException(node.Source, $"<part> or <event> wanted, not <{node.Type}>");
        // Needed before the loop below, which passes over attributes that Values doesn't know: a
        // misspelt one would vanish without a word.
        CheckNames(node, ["name", "ease", .. Values.Keys]);
        var part = PartOf(node);
        var eases = ReadEases(node);
        var tracks = new List<ClipTrack>();
        foreach (var (attribute, text) in node.Attributes)
            if (Values.TryGetValue(attribute, out var values))
                foreach (var value in values)
                    tracks.Add(ReadTrack(node, part, value, attribute, text, length, eases));
        return tracks;
    }

    private static ClipTrack ReadTrack(
        TemplateNode node, int part, ClipValue value, string attribute, string text, float length, Ease[] eases)
    {
        Sprite?[] sprites = [];
        // Shown and sprite ignore the node's easings and always hold, because a value halfway
        // between two keys has no meaning for them.
        var curve = value switch
        {
            ClipValue.Sprite => SpriteCurve(node, text, length, out sprites),
            ClipValue.Shown => Curve.Parse(text, length, Ease.Hold),
            _ => Curve.Parse(text, length, eases),
        };
        return new ClipTrack(part, value, curve
            ?? throw new TemplateException(
                node.Source,
                $"{attribute}=\"{text}\": values wanted, each with or without its time, such as 0 0.2:1 0"),
            sprites);
    }

    /// <summary>
    /// The curve's values are the indices of the names. With "a b c" and a length of 2 the keys lie
    /// at 0, 1 and 2 with values 0, 1 and 2; at 1.5 the held value is still 1, so b shows, and c
    /// comes only at 2.
    /// </summary>
    private static Curve? SpriteCurve(TemplateNode node, string text, float length, out Sprite?[] sprites)
    {
        sprites = [];
        // ReadTrack turns this null into the exception that quotes the attribute.
        if (KeyList.Parse(text, length, out var times) is not { } names)
            return null;
        sprites = Array.ConvertAll(names, name => FindSprite(node, name));
        return new Curve(times, [.. Enumerable.Range(0, names.Length).Select(i => (float)i)], Ease.Hold);
    }

    /// <summary>
    /// Without easings the array is empty, which makes Curve flow smoothly through its keys; that
    /// is not the same as Linear. Fewer words than stretches are repeated: two easings on four keys
    /// serve the stretches as first, second, first.
    /// </summary>
    private static Ease[] ReadEases(TemplateNode node) =>
        [.. (node["ease"] ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(word =>
            TemplateValue.Parse(typeof(Ease), word) is Ease ease
                ? ease
                : throw new TemplateException(
                    node.Source, $"ease=\"{word}\": {TemplateValue.Describe(typeof(Ease))} wanted"))];

    /// <summary>
    /// A missing name counts as the empty one and is looked up like any other.
    /// </summary>
    private int PartOf(TemplateNode node)
    {
        var name = node["name"] ?? "";
        var index = _parts.FindIndex(part => part.Name == name);
        if (index >= 0)
            return index;
        if (_isSkeleton)
            throw new TemplateException(
                node.Source,
                $"there is no part {name}; there are {string.Join(", ", _parts.Select(part => part.Name))}");
        // Later tracks and clips with this name find the same entry, so each object gets one index
        // for the whole file.
        _parts.Add(new ClipPart { Name = name });
        return _parts.Count - 1;
    }

    /// <summary>
    /// The null for a missing sprite is kept in its place, so the indices of a sprite curve still
    /// fit.
    /// </summary>
    private static Sprite? FindSprite(TemplateNode node, string name)
    {
        var key = AssetKey.Parse(node, "sprite", name);
        var sprite = (Sprite?)Host.Assets.Find(key.Bundle, key.Name, typeof(Sprite));
        if (sprite is null)
            Log.Warning($"No sprite {key} for {node.Source}");
        return sprite;
    }

    private static string NameOf(TemplateNode node) =>
        node["name"] ?? throw new TemplateException(node.Source, $"<{node.Type}> needs a name");

    /// <summary>
    /// Only an absent attribute gives the usual value; a text that can't be parsed throws. The type
    /// to parse follows from the argument: 0f asks for a float.
    /// </summary>
    private static T Value<T>(TemplateNode node, string name, T usual)
    {
        if (node[name] is not { } text)
            return usual;
        return TemplateValue.Parse(typeof(T), text) is T value
            ? value
            : throw new TemplateException(
                node.Source, $"{name}=\"{text}\": {TemplateValue.Describe(typeof(T))} wanted");
    }

    private static void CheckNames(TemplateNode node, params string[] known)
    {
        foreach (var (name, _) in node.Attributes)
            if (!known.Contains(name))
                throw new TemplateException(
                    node.Source, $"<{node.Type}> has no {name}; it has {string.Join(", ", known)}");
    }
}
