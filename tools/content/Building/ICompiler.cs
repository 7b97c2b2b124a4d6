namespace Tolvan.Content.Building;

/// <summary>Turns the folders of one kind into bundles.</summary>
internal interface ICompiler
{
    void Compile(Job job);

    /// <summary>Folders beside the job's own whose files count as inputs, too.</summary>
    IEnumerable<string> OtherInputs(string contentFolder, string folder) => [];
}
