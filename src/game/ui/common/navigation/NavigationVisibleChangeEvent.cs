using OrvoFramework.Core.Event;

namespace OrvoGame.UI;

/// <summary>An entry of the navigation bar has come or gone.</summary>
public sealed class NavigationVisibleChangeEvent : BaseEvent;
