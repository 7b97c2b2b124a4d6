/*
 * Builds the bundle of one atlas from its picture list and its painted words. Compile reads all
 * sources, stops on errors, paints each distinct look once, lays drawings and words out on shared
 * pages and then adds a sprite for each name. The arrays are tied by position: pictures and spots
 * both hold the drawings first, in the order of drawn, and the words after them.
 */
using Tolvan.Content.Building;
using Tolvan.Content.Fonts;
using Tolvan.Engine;

namespace Tolvan.Content.Pictures;

internal sealed class AtlasCompiler : ICompiler
{
    /// <summary>
    /// Full, half and quarter: a map seen from afar shows its pictures four times smaller than drawn.
    /// </summary>
    private const int Levels = 3;

    public IEnumerable<string> OtherInputs(string contentFolder, string folder)
    {
        // Faults go to a throwaway report here, as Compile reads the same list again and reports
        // them.
        var others = PictureList.Read(contentFolder, folder, new Report()).Lenders.Append(Ramps.Folder);
        return File.Exists(Path.Combine(contentFolder, folder, WordList.FileName))
            ? others.Append(StyleBook.Folder)
            : others;
    }

    public void Compile(Job job)
    {
        var list = PictureList.Read(job.ContentFolder, job.Folder, job.Report);
        // The null key holds what lies on this atlas's own pages, borrowed drawings included.
        var entries = list.Entries.ToLookup(entry => entry.TakenFrom);
        var drawn = entries[null].DistinctBy(entry => entry.Look).ToArray();
        var texts = new PictureSource(job.ContentFolder, list);
        var sources = drawn
            .Select(entry => SvgFile.Read(entry.File, () => texts.Read(entry), job.Report))
            .ToArray();
        var words = WordList.Paint(job, list.Scale);
        if (job.Report.HasErrors)
            return;

        // AsOrdered keeps each picture at the index of its drawing in spite of the parallel
        // painting.
        Picture[] pictures =
        [
            .. sources.AsParallel().AsOrdered()
                .Select(source => PicturePainter.Paint(source!, source!.Scale ?? list.Scale)),
            .. words.Select(word => word.Picture),
        ];
        var spots = new PageSet(job.Folder, Levels, list.Format, list.PageWidth)
            .Place([.. pictures.Select(picture => picture.Bitmap)]);
        var bundle = job.AddBundle(job.Folder);
        // Loans pass on names only; nothing is painted or placed for them.
        foreach (var taken in entries.Where(group => group.Key is not null))
            bundle.AddLoan(taken.Key!, taken.Select(entry => entry.Name));
        // Goes through entries, not drawn, so two names with one look become two sprites at the
        // same spot.
        foreach (var entry in entries[null])
        {
            var index = Array.FindIndex(drawn, other => other.Look == entry.Look);
            if (spots[index] is { } spot)
                bundle.Add(ToSprite(entry.Name, pictures[index], spot), isBorrowed: !entry.IsOwn);
            else
                job.Report.Error(new Place(entry.File.Shown, 1), "the picture is larger than a page");
        }
        // With 40 drawings, the first word has spot 40.
        for (var i = 0; i < words.Count; i++)
            bundle.Add(ToSprite(words[i].Name, words[i].Picture, spots[drawn.Length + i]!.Value));
    }

    /// <summary>
    /// Reading Texture settles the page's size, so call this only after PageSet.Place has returned.
    /// </summary>
    private static Sprite ToSprite(string name, Picture picture, Spot spot) => new(name, spot.Page.Texture)
    {
        Size = picture.Size,
        Anchor = picture.Anchor,
        Content = picture.Content,
        Uv = spot.Uv,
        Slices = picture.Slices,
    };
}
