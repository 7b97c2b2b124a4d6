namespace Tolvan.Content.Building;

/// <summary>Turns the folders of one kind into bundles.</summary>
internal interface ICompiler
{
    /// <summary>
    /// Later stages can name what earlier ones have built. They use the engine, so they run one by one.
    /// </summary>
    int Stage => 0;

    void Compile(Job job);

    /// <summary>Folders beside the job's own whose files count as inputs, too.</summary>
    IEnumerable<string> OtherInputs(string contentFolder, string folder) => [];
}
