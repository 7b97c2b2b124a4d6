namespace Tolvan.Engine;

/// <summary>
/// Its bundle also gives out the sprites of the bundle that it names: their pages are then there once.
/// </summary>
public sealed class Loan(string lender) : Asset(lender);
