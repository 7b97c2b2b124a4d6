using OrvoFramework.Helper;

namespace OrvoGame.UI.Level;

internal static class StarChestProgress
{
    /// <summary>The bar "Progress", or in its place the "ClaimButton" once it is full.</summary>
    public static void Show(SceneObject parent, int stars, int target)
    {
        UIHelper.SetActive(parent, "ClaimButton", stars >= target);
        UIHelper.SetActive(parent, "Progress", stars < target);
        parent.SetBar("Progress", Math.Min((float)stars / target, 1));
        parent.SetText("Progress/Text", $"{stars}/{target}");
    }
}
