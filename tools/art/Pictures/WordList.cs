/*
 * Paints each line of an atlas's word file in the text style it names, and gives back the pictures
 * in the order of the lines.
 */
using Tolvan.Content.Building;
using Tolvan.Content.Fonts;

namespace Tolvan.Content.Pictures;

/// <summary>
/// Pictures of words. The file `words.txt` of an atlas has a line for each: name, text style, and the word.
/// </summary>
internal static class WordList
{
    public const string FileName = "words.txt";

    public static List<(string Name, Picture Picture)> Paint(Job job, float scale)
    {
        var words = new List<(string Name, Picture Picture)>();
        var file = SourceFile.In(job.ContentFolder, $"{job.Folder}/{FileName}");
        // An atlas without the file simply has no words, which is no fault.
        if (!File.Exists(file.Path))
            return words;
        // Faults in the styles land in a report of their own, not in the job's.
        var styles = StyleBook.Read(job.ContentFolder, new Report());
        using var typeface = new Typeface();
        using var painter = new WordPainter(typeface);
        // A bad line is reported and skipped. All from the third word on is the text, so "title
        // big Moss Ear" paints "Moss Ear".
        foreach (var line in TextLine.Read(file))
            if (line.Words is not [var name, var alias, .. { Length: > 0 } text])
                job.Report.Error(line.Place, "a name, a text style and a word wanted");
            else if (styles.Find(style => style.Alias == alias || style.Name == alias) is not { } style)
                job.Report.Error(line.Place, $"there is no text style {alias}");
            else
                words.Add((name, painter.Paint(string.Join(' ', text), style, scale)));
        return words;
    }
}
