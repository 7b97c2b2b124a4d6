namespace OrvoGame.Guide;

/// <summary>There only for its row, which may put up a banner.</summary>
public sealed class EmptyStep : GuideStep
{
    protected override void OnStart() => Finish();
}
