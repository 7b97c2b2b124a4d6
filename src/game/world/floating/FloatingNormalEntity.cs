/*
 * Carries a counted stack of one element over the map and, on a tap, pushes as many as fit onto
 * the tile below. Drop places them one at a time and returns the number placed. OnClick subtracts
 * that number, so a partly emptied bundle stays alive with the remainder and can be tapped again.
 */
using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Helper;

namespace OrvoGame.World.Floating;

/// <summary>A tap drops its elements onto the land below; those without room drift on.</summary>
public sealed class FloatingNormalEntity : FloatingBaseEntity
{
    private readonly int _elementID;
    private int _elementCount;

    public FloatingNormalEntity(string name, SceneObject trans, int elementID, int elementCount)
        : base(name, trans)
    {
        _elementID = elementID;
        _elementCount = elementCount;
        SpriteHelper.ReplaceSprite(Body.Get<SpriteRenderer>(), WorldHelper.GetElementUri(elementID));
        PlayMotion(30, Host.Random.Range(2, 4) / 10f, 1, 3);
        EventManager.SendGuarded(new PushFloatingEvent(this));
    }

    public override void OnClick()
    {
        _elementCount -= Drop();
        if (_elementCount <= 0)
            IsAlive = false;
        AudioManager.PlaySound(Configure.Audio.World.FloatingClickUri);
    }

    /// <summary>Returns how many found room. None of them goes into an orb.</summary>
    private int Drop()
    {
        var world = WorldManager.GetWorld()!;
        var tile = world.GetTileIndexWithWorldPos(Position);
        var dropped = 0;
        // A null from PushElement ends the loop early. With a count of 5 and room for 3, dropped
        // ends at 3, the toast shows and 2 stay in the bundle.
        while (dropped < _elementCount
            && world.GetElementLayer().PushElement(_elementID, tile, true, false, BodyPosition) is { } thing)
        {
            EventManager.SendGuarded(new GetFloatingEvent(thing));
            dropped++;
        }

        if (dropped > 0)
            Analyzer.CoreEntity.FloatGain(_elementID, dropped);
        if (dropped < _elementCount)
            MiscHelper.ShowNoPlaceToast(BodyPosition);
        return dropped;
    }
}
