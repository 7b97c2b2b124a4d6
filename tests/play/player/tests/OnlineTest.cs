namespace Tolvan.Play.Tests;

/// <summary>A new game in the camp, logged in to the built-in server.</summary>
public abstract class OnlineTest() : PlayTest(new TestPlayer(isOnline: true));
