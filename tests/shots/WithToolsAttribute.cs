namespace Tolvan.Shots;

/// <summary>These pictures are played with the debug overlay and the cheat panel.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class WithToolsAttribute : Attribute;
