/*
 * Reports loading progress; LoaderUI divides Current by Max for its bar.
 */
using OrvoFramework.Core.Event;

namespace OrvoGame.UI;

public sealed class LoaderEvent(int current, int max) : BaseEvent
{
    public int Current { get; } = current;

    public int Max { get; } = max;
}
