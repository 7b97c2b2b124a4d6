namespace Tolvan.Shots;

/// <summary>These pictures are played with the built-in server.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class OnlineAttribute : Attribute;
