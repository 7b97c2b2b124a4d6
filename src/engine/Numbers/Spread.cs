namespace Tolvan.Engine;

/// <summary>A number left to chance between two others.</summary>
public readonly record struct Spread(float From, float To)
{
    public static implicit operator Spread(float value) => new(value, value);

    public float At(float part) => From + (To - From) * part;

    public float Pick(RandomSource random) => From == To ? From : random.Range(From, To);
}
