namespace Tolvan.Desktop;

/// <summary>What a <see cref="FramePacer"/> goes by.</summary>
internal interface IDisplayBeat
{
    double Seconds { get; }

    /// <summary>Pictures a second as the system tells them, rounded down; 0 when it doesn't know.</summary>
    int Rate { get; }

    /// <summary>So many pictures of the display pass before the next is swapped in, where it waits at all.</summary>
    void SetSwapInterval(int beats);

    /// <summary>The shortest sleep.</summary>
    void Nap();
}
