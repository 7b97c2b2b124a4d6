/*
 * Carries the debug switch that LuidManager.Init hands to the id library.
 */
namespace Luid;

public sealed record LuidSettings(bool IsDebug);
