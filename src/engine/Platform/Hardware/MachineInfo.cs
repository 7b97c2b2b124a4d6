/*
 * Carries facts about the machine; only the memory size can't be null.
 */
namespace Tolvan.Engine;

public sealed record MachineInfo(string? Model, string? Processor, int? Megahertz, int MemoryMegabytes);
