namespace OrvoGame.UI;

/// <summary>Shows a red dot with its count while that is above 0.</summary>
public sealed class NavigationRedDotChecker(SceneObject? dot, Func<int> count) : NavigationChecker
{
    public override void Check()
    {
        if (!dot.Exists())
            return;
        var num = count();
        dot.SetActive(num > 0);
        dot.SetText("NumText", $"{num}");
    }
}
