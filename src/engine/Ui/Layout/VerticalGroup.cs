/*
 * Lines up children along Y, which LineGroup fills downward.
 */
namespace Tolvan.Engine;

public sealed class VerticalGroup : LineGroup
{
    private protected override int Axis => 1;
}
