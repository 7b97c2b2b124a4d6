namespace Tolvan.Shots;

/// <summary>
/// A sheet of effects, figures or letters. Put a subclass into Sheets/, run the tool with its name, and look at
/// the picture.
/// </summary>
public abstract class Shot
{
    /// <summary>Frames of 1/60 s before the picture is taken.</summary>
    public virtual int Frames => 2;

    /// <summary>Fills the scene; the start scene is there, with camera and root canvas.</summary>
    public abstract void Build();
}
