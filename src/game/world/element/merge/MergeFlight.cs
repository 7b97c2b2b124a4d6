using OrvoFramework.Core.Event;
using OrvoGame.Helper;
using OrvoGame.UI;

namespace OrvoGame.World.Element;

/// <summary>
/// The moment in which merged elements fly together. They all go and the results come in one step at its end, so no
/// save can fall between.
/// </summary>
internal sealed class MergeFlight(ElementLayer layer, Merge merge)
{
    private const float FlightTime = 0.25f;

    private readonly WorldLocation _resultLocation = new(merge.Position, merge.FirstResult?.Size ?? Vector2Int.One);
    private float _time;

    private Vector2 Place => layer.GetWorldPosition(merge.Position);

    public void Start()
    {
        layer.AllocLocation(_resultLocation);
        foreach (var element in merge.Elements)
            TakeOff(element);
        foreach (var other in layer.Matcher.WithLocation(_resultLocation, merge.Elements[0].TypeID))
            if (other.IsState(ElementState.Moved))
                layer.MoveElementToRandomPosition(other, other.Location.Position);
        WorldHelper.PlayMergeAnimation(layer.GetWorldPosition(merge.Position));
        Analyzer.CoreEntity.Merge(merge.ElementID, merge.Elements.Count, merge.Depth);
    }

    /// <summary>True when they have arrived.</summary>
    public bool Advance(float deltaTime) => (_time += deltaTime) >= FlightTime;

    public void Land()
    {
        foreach (var element in merge.Elements)
            element.MergePopSelf();
        try
        {
            Reward();
            EventManager.SendGuarded(new MergeElementEvent(merge.Elements, merge.Results, merge.Position, merge.Depth));
            Analyzer.AEO.Merge(merge.Results[0]);
        }
        finally
        {
            // Only now, or a jar that the event brings would take the result's place.
            layer.ReleaseLocation(_resultLocation);
            MergeResults.Place(layer, merge);
        }
        // Last, so that they make way for names and cheers.
        LabelHelper.ShowWorldPointFloatLabel(layer.GetMapLayer(WorldLayerType.ElementFront), Place, merge.Points);
    }

    private void TakeOff(ElementMainEntity element)
    {
        if (!element.IsUnlocked)
            element.SetUnlockState(true, true, false);
        if (!element.IsAlive)
            return;
        layer.TouchController.EndPress(element);
        if (element.IsFocus)
            layer.SetFocusElement(null);
        layer.GetWorld().WorkSys.RemoveElementOrder(element);
        layer.DetachElement(element);
        element.BeginMerge();
        element.Actor.FlyInto(merge.Position, FlightTime);
    }

    /// <summary>Points and blessing for each new element.</summary>
    private void Reward()
    {
        if (merge.FirstResult is not { } result)
            return;
        var world = layer.GetWorld();
        world.AddPoint(merge.Points, merge.Position);
        for (var i = merge.NewCount; i > 0; i--)
            world.UnlockSys.DeliverBlessing(merge.Position, Place, result.BlessingValue);
    }
}
