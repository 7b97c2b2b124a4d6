using OrvoFramework.Core.Event;

namespace OrvoGame.Home.Mail;

/// <summary>Closes the mailbox.</summary>
public sealed class MailListReadyEvent : BaseEvent;
