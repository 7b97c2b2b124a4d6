namespace OrvoGame.UI.Guide;

/// <summary>An arrow that stays over a thing until the tutorial takes it away.</summary>
public sealed class GuideElementTipUI : SceneUI
{
    public int ElementID { get; private set; }

    protected override void OnOpen(object?[] paramsList) => ElementID = (int)paramsList[0]!;
}
