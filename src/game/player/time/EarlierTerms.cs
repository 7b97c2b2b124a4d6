using OrvoFramework.Core.Archive;

namespace OrvoGame.Player;

/// <summary>
/// What records held in terms that are over: seasons, events, weeks, days. Nobody can tell a long absence from a clock
/// that is wrong for once, so the same term may be named again, and its record then goes on where it stood.
/// </summary>
public sealed class EarlierTerms : IArchiveInfo
{
    private const int MostOfAKind = 3;

    /// <summary>Kind, term and packed record of each, the latest last.</summary>
    public List<string> Kept { get; } = [];

    public bool Has(string kind, long term) => Kept.Exists(entry => Is(entry, $"{kind} {term} "));

    /// <summary>Before the record is emptied for another term. False when that term has never been.</summary>
    /// <param name="resume">Reads what the record held in it.</param>
    public bool Change(
        string kind, long from, long to, Action<ArchiveEncoder> encode, Action<ArchiveDecoder> resume)
    {
        if (from == to)
            return false;
        var (ended, begun) = ($"{kind} {from} ", $"{kind} {to} ");
        var known = Kept.Find(entry => Is(entry, begun));
        Kept.RemoveAll(entry => Is(entry, ended) || entry == known);
        var record = ended + ArchiveText.Pack(encode);
        if (record.Length <= short.MaxValue) // a longer text would be cut in the save
            Kept.Add(record);
        if (Kept.FindAll(entry => Is(entry, kind + " ")) is { Count: > MostOfAKind } all)
            Kept.Remove(all[0]);
        if (known is null)
            return false;
        try
        {
            ArchiveText.Unpack(known[begun.Length..], resume);
            return true;
        }
        catch (Exception exception) // a damaged record is as good as none
        {
            Log.Exception(exception);
            return false;
        }
    }

    public void Encode(ArchiveEncoder encoder) => encoder.WriteArray("Kept", Kept.ToArray());

    public void Decode(ArchiveDecoder decoder) => Kept.AddRange(decoder.ReadArray<string>("Kept", []));

    private static bool Is(string entry, string start) => entry.StartsWith(start, StringComparison.Ordinal);
}
