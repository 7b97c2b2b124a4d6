using OrvoFramework.Core.Event;

namespace OrvoGame.Home.Mail;

/// <summary>Mail that is out of date was cleared away.</summary>
public sealed class MailPastEvent : BaseEvent;
