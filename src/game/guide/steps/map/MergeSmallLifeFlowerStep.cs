using OrvoGame.World.Element;
using Resource;

namespace OrvoGame.Guide;

/// <summary>The very first merge.</summary>
public sealed class MergeSmallLifeFlowerStep() : SimpleMergeStep(new(7, 27), ResDefine.SfxGuide.EffGuideArrowU3)
{
    private const int FLOWER_ID = 8001101;

    public override bool IsForce => false;

    /// <summary>Before a restart, the player may have moved it.</summary>
    protected override ElementMainEntity? FindThing() =>
        base.FindThing() is { ElementID: FLOWER_ID } petal ? petal : FindElement(FLOWER_ID);

    protected override bool IsWanted(MergeElementEvent merge, int elementId) => true;
}
