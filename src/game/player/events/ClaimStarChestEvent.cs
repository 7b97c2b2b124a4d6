/*
 * Carries no data; its type is the whole message.
 */
using OrvoFramework.Core.Event;

namespace OrvoGame.Player;

public sealed class ClaimStarChestEvent : BaseEvent;
