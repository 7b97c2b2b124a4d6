namespace Tolvan.Shots;

/// <summary>These pictures are played by a new player, with the tutorial.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class BeginnerAttribute : Attribute;
