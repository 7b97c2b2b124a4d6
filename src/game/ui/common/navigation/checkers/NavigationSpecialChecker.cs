namespace OrvoGame.UI;

/// <summary>Whatever else an entry does at its events.</summary>
public sealed class NavigationSpecialChecker(Action act) : NavigationChecker
{
    public override void Check() => act();
}
