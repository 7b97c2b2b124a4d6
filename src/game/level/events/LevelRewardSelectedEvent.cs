using OrvoFramework.Core.Event;

namespace OrvoGame.Level;

/// <summary>With the gems that would be left after the chosen rewards.</summary>
public sealed class LevelRewardSelectedEvent(int gem) : BaseEvent
{
    public int Gem { get; } = gem;
}
