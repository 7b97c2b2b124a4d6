/*
 * Carries no data; sent when letters or their flags may have changed.
 */
using OrvoFramework.Core.Event;

namespace OrvoGame.Home.Mail;

public sealed class MailListRefreshEvent : BaseEvent;
