namespace OrvoGame.UI.Guide;

/// <summary>A hand that taps a thing on the map, its finger's tip at the window's place. It takes no presses.</summary>
public sealed class GuideHandSceneUI : SceneUI
{
    /// <summary>The map is seen from farther away than the windows.</summary>
    private const float Scale = 1.2f;

    public HandMotionType Motion { get; private set; }

    protected override void OnOpen(object?[] paramsList)
    {
        Motion = (HandMotionType)paramsList[0]!;
        SetActive("Mask", false);
        var hand = FindChild("Hand")!;
        hand.LocalScale = new Vector3(Scale, Scale, 1);
        GuideHand.Play(hand, Motion);
    }
}
