/*
 * Pairs a daily task with its weight in the draw.
 */
namespace OrvoGame.Config.Pass;

public sealed record PassDailyTask(int TaskID, int Weight);
