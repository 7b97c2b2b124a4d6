/*
 * Tells listeners that the piggy bank's score was updated or reset.
 */
using OrvoFramework.Core.Event;

namespace OrvoGame.Home.PiggyBank;

public sealed class PiggyBankScoreChangeEvent : BaseEvent;
