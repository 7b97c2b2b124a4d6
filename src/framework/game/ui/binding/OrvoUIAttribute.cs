namespace OrvoFramework.Game;

/// <summary>Ties a member of a window to the widget at a path; see <see cref="UIBinder"/>.</summary>
public abstract class OrvoUIAttribute(string path) : Attribute
{
    public string Path { get; } = path;
}
