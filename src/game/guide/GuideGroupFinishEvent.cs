using OrvoFramework.Core.Event;

namespace OrvoGame.Guide;

/// <summary>A lesson has come to its end, or can't go on.</summary>
public sealed class GuideGroupFinishEvent : BaseEvent;
