using OrvoFramework.Core.Event;

namespace OrvoGame.Home.Mail;

/// <summary>Expired mail was cleared away.</summary>
public sealed class MailPastEvent : BaseEvent;
