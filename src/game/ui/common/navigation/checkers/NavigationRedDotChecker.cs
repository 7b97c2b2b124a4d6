namespace OrvoGame.UI;

/// <summary>Shows a red dot with its count while that is above 0.</summary>
public sealed class NavigationRedDotChecker(SceneObject button, Func<int> count) : NavigationChecker
{
    public override void Check() => button.SetRedDot(count());
}
