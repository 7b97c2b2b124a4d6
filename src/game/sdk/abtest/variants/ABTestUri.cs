/*
 * Names a group of a test; equal names find the same dictionary entry.
 */
namespace OrvoGame.ABTest;

public sealed record ABTestUri(string TestName, string GroupName)
{
    public override string ToString() => $"{TestName}_{GroupName}";
}
