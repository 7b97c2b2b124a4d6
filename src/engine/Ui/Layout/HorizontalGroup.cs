/*
 * Fixes the axis of a LineGroup to 0, the horizontal one.
 */
namespace Tolvan.Engine;

public sealed class HorizontalGroup : LineGroup
{
    private protected override int Axis => 0;
}
