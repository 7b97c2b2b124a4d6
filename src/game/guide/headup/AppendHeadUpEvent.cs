using OrvoFramework.Core.Event;

namespace OrvoGame.DataHandler.Guide.HeadUp;

/// <summary>The tutorial has set a new goal.</summary>
public sealed class AppendHeadUpEvent : BaseEvent;
