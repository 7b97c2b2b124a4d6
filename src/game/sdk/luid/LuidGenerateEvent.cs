using OrvoFramework.Core.Event;

namespace GameSDK;

/// <summary>The installation's id is known.</summary>
public sealed class LuidGenerateEvent : BaseEvent;
